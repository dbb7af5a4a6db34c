pragma ComponentBehavior: Bound

import QtQuick
import Casino.FlashWin
import Casino.GameList
import Casino.Ui

/// All games at once. They drift by; each stands there twice, so that the strip has no end.
Column {
    id: view

    property string game
    property int secondsLeft
    readonly property int count: FlashWin.games.length
    readonly property bool drifts: count > 3

    spacing: Theme.space.card

    Item {
        width: view.width
        height: 150
        clip: true

        Row {
            id: strip
            spacing: Theme.space.tile

            Repeater {
                model: view.drifts ? 2 * view.count : view.count

                SimpleGameIcon {
                    required property int index
                    height: 150
                    width: 126
                    game: FlashWin.games[index % view.count]
                    interactable: false
                }
            }
            XAnimator on x {
                running: view.drifts && view.visible
                from: 0
                to: -(strip.width + strip.spacing) / 2
                duration: -to * 20
                loops: Animation.Infinite
            }
        }
    }
    Paragraph {
        width: view.width
        text: Tr.text("flashwin.unlock_all", {amount: view.count})
        horizontalAlignment: Text.AlignHCenter
    }
    PeriodButton {
        anchors.horizontalCenter: parent.horizontalCenter
        seconds: Math.min(7 * 86400, view.secondsLeft)
        jokers: FlashWin.state.bundleCosts.joker
        onClicked: FlashWin.unlock(view.game, "bundle")
    }
}
