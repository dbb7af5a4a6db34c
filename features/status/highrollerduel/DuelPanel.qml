pragma ComponentBehavior: Bound

import QtQuick
import Casino.HighrollerDuel
import Casino.Ui

/// The duel beside the game: from the stake to the prize.
GameTeaserPanel {
    id: panel

    readonly property int stage: HighrollerDuel.stage
    readonly property bool racing: stage === HighrollerDuel.Race || stage === HighrollerDuel.Won || stage === HighrollerDuel.Lost
    property int before: HighrollerDuel.Quiet

    backdrop: "highrollerduel/arena"
    onStageChanged: {
        if (stage === HighrollerDuel.Race) {
            track.refresh();
            if (before === HighrollerDuel.Preparing || before === HighrollerDuel.Waiting)
                intro.showIntro();
        } else {
            intro.clear();
        }
        if (stage === HighrollerDuel.Waiting && before === HighrollerDuel.Stakes)
            paid.play();
        if (stage !== HighrollerDuel.Quiet) // it may come between two messages
            before = stage;
    }
    Component.onCompleted: HighrollerDuel.enter()
    Component.onDestruction: HighrollerDuel?.leave()

    Item {
        x: -Theme.space.inner
        y: -Theme.space.inner
        width: panel.width
        height: panel.height

        Lettering {
            x: 16
            y: 14
            width: Math.min(implicitWidth, 130)
            look: "gold"
            size: 34
            text: Theme.buttonText(Tr.text("highrollerduel.title"))
        }
        IconButton {
            x: panel.width - 2 * width - 2 * Theme.space.tile
            y: Theme.space.tile
            width: Theme.measure.small
            height: width
            touch: width + Theme.space.tile
            glyph: "info"
            name: Tr.text("highrollerduel.about")
            onClicked: HighrollerDuel.openInfoScene(true)
        }
        Plate {
            visible: HighrollerDuel.victoryBonus !== ""
            look: "pill plain"
            x: 12
            y: 62
            width: panel.width - 24
            height: 32

            Label {
                x: 12
                width: 112
                height: parent.height
                text: Tr.text("highrollerduel.bonus")
                color: Ink.soft
                font.pixelSize: Theme.size.least
                verticalAlignment: Text.AlignVCenter
            }
            Amount {
                x: 126
                width: parent.width - x - 12
                height: parent.height
                text: HighrollerDuel.victoryBonus
                font.pixelSize: Theme.size.tile
                horizontalAlignment: Text.AlignRight
                verticalAlignment: Text.AlignVCenter
            }
        }
        RaceTrack {
            id: track
            height: parent.height
            visible: panel.racing
            onChipLanded: landing.play()
        }
        GameIntro { id: intro; height: parent.height }
        Plate { // the race goes on where nobody can see it
            visible: HighrollerDuel.offline && panel.stage === HighrollerDuel.Race
            look: "panel"
            x: 12
            y: 150
            width: panel.width - 24
            height: missing.height + 2 * Theme.space.inner

            Column {
                id: missing
                x: 14
                y: Theme.space.inner
                width: parent.width - 2 * x
                spacing: Theme.space.tile

                Headline {
                    width: parent.width
                    text: Tr.text("highrollerduel.offline")
                    font.pixelSize: Theme.size.tile
                    horizontalAlignment: Text.AlignHCenter
                }
                BusyRing { anchors.horizontalCenter: parent.horizontalCenter; width: 44; height: 44 }
            }
        }
        Plate {
            visible: !panel.racing
            look: "panel"
            x: 12
            anchors.verticalCenter: parent.verticalCenter
            anchors.verticalCenterOffset: 20
            width: panel.width - 24
            height: page.height + 2 * Theme.space.inner

            Column {
                id: page
                x: 14
                y: Theme.space.inner
                width: parent.width - 2 * x
                spacing: Theme.space.tile

                SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; width: 96; height: 96; address: "highrollerduel/swords" }
                Headline {
                    width: parent.width
                    text: Tr.text(
                        HighrollerDuel.offline ? "highrollerduel.offline"
                            : panel.stage === HighrollerDuel.Stakes ? "highrollerduel.choose"
                            : panel.stage === HighrollerDuel.Preparing ? "highrollerduel.get_ready"
                            : panel.stage === HighrollerDuel.Waiting ? "highrollerduel.looking"
                            : "highrollerduel.arena"
                    )
                    font.pixelSize: Theme.size.title
                    horizontalAlignment: Text.AlignHCenter
                }
                Paragraph {
                    visible: panel.stage === HighrollerDuel.Stakes
                    width: parent.width
                    text: Tr.text("highrollerduel.choose_text")
                    font.pixelSize: Theme.size.small
                    horizontalAlignment: Text.AlignHCenter
                }
                Repeater {
                    model: RecordModel { records: panel.stage === HighrollerDuel.Stakes ? HighrollerDuel.stakes : [] }

                    DefaultButton {
                        required property duelStake record
                        required property int index

                        width: page.width
                        kind: DefaultButton.Price
                        icon: "icons/chips"
                        text: record.amount
                        name: Tr.text("highrollerduel.stake", {amount: record.amount})
                        disabled: HighrollerDuel.busy || !record.affordable
                        onClicked: HighrollerDuel.bet(index)
                    }
                }
                BusyRing {
                    visible: panel.stage === HighrollerDuel.Waiting || panel.stage === HighrollerDuel.Quiet
                    anchors.horizontalCenter: parent.horizontalCenter
                    width: 64
                    height: 64
                }
                Amount {
                    visible: panel.stage === HighrollerDuel.Preparing
                    width: parent.width
                    text: start.left > 99 ? start.text : start.left
                    font.pixelSize: 84
                    horizontalAlignment: Text.AlignHCenter

                    Countdown { id: start; until: HighrollerDuel.roundStart }
                }
                DefaultButton {
                    visible: panel.stage === HighrollerDuel.Waiting
                    width: parent.width
                    text: Tr.text("highrollerduel.withdraw")
                    disabled: !HighrollerDuel.cancelable || HighrollerDuel.busy
                    onClicked: HighrollerDuel.cancel()
                }
            }
        }
    }
    SkinableAudioInjector { id: landing; address: "highrollerduel/sounds/chip_fall"; feature: "highrollerduel" }
    SkinableAudioInjector { id: paid; address: "highrollerduel/sounds/coin_remove"; feature: "highrollerduel" }
}
