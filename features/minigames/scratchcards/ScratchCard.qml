pragma ComponentBehavior: Bound

import QtQuick
import Casino.ScratchCards
import Casino.Ui

/// A card: the player turns three of nine tiles, the rest follow, and what was won is counted.
FeatureScene {
    id: scene

    readonly property string kind: address.includes("deluxe") ? "deluxe"
        : address.includes("joker") ? "joker"
        : address.includes("prize") ? "prize"
        : "chips"
    /// "play", "turning" the rest, "waiting" for the collect, then "won".
    property string phase: "play"
    readonly property scratchCardData card: ThreeLuckySymbols.data
    readonly property var rest: Array.from({length: card.tiles.length}, (_, i) => i).filter(i => !card.isRevealed(i))
    /// How many of the rest are turned up.
    property int shown: 0
    property int ticks: 0
    readonly property int turned: card.revealed.length
    readonly property bool hasBonus: card.bonusLines.length > 0
    property bool settled: false

    function tileAt(place: int) {
        return card.tiles[card.revealed[place]];
    }

    /// A parcel stands in for a prize that we have no picture of.
    function known(picture: string): string {
        return picture === "" || AssetManager.doesAddressableExist(picture) ? picture : "prizetool/parcel";
    }

    function celebrate() {
        phase = "won";
        chips.run(0, card.wonChips);
        jokers.run(0, card.wonJokers);
        jukebox.playTrack("SumWinnings");
    }

    onTurnedChanged: {
        if (!settled || phase !== "play")
            return;
        jukebox.playTrack("Reveal0" + turned);
        if (card.over) {
            if (card.hasTripleBonus)
                jukebox.playTrack("Triple");
            phase = "turning";
        }
    }
    backdrop: "threeluckysymbols/meadow"
    needed: 1220
    middle: 670
    seeThrough: false
    onClosing: ThreeLuckySymbols.cardClosed()
    Component.onCompleted: {
        if (!ThreeLuckySymbols.hasData) {
            closeScene();
            return;
        }
        if (card.over) {
            shown = rest.length;
            phase = "waiting";
        }
        if (card.collected)
            celebrate();
        if (card.fresh)
            lesson.begin();
        settled = true;
    }

    Connections {
        target: ThreeLuckySymbols.collecting

        function onFailed() { scene.closeScene(); }
        function onSucceeded() { scene.celebrate(); }
    }
    SequentialAnimation {
        running: scene.phase === "turning"
        PauseAnimation { duration: 1500 }
        ScriptAction { script: others.start() }
    }
    Timer {
        id: others
        interval: 167
        repeat: true
        triggeredOnStart: true
        onTriggered: {
            if (scene.shown < scene.rest.length) {
                ++scene.shown;
                jukebox.playAsOneShot("TurnUnrevealed");
            } else {
                stop();
                scene.phase = "waiting";
            }
        }
    }
    Timer { interval: 2000; running: scene.phase === "waiting" && scene.entered; onTriggered: ThreeLuckySymbols.collect() }
    Timer {
        interval: 2000 / (scene.card.hasTripleBonus ? 4 : 3)
        repeat: true
        triggeredOnStart: true
        running: scene.phase === "won" && scene.ticks < (scene.card.hasTripleBonus ? 4 : 3)
        onTriggered: {
            ++scene.ticks;
            jukebox.playAsOneShot("Check");
        }
    }
    NumberTicker { id: chips; duration: 2000 }
    NumberTicker { id: jokers; duration: 2000; onFinished: more.disabled = false }
    Jukebox {
        id: jukebox
        associatedFeature: ThreeLuckySymbols.name

        Track { name: "Reveal01"; address: "threeluckysymbols/Audio/Reveal01" }
        Track { name: "Reveal02"; address: "threeluckysymbols/Audio/Reveal02" }
        Track { name: "Reveal03"; address: "threeluckysymbols/Audio/Reveal03" }
        Track { name: "TurnUnrevealed"; address: "threeluckysymbols/Audio/TurnUnrevealed" }
        Track { name: "Check"; address: "threeluckysymbols/Audio/Check" }
        Track { name: "Triple"; address: "threeluckysymbols/Audio/Triple" }
        Track { name: "SumWinnings"; address: "threeluckysymbols/Audio/SumWinnings" }
    }

    world: [
        SkinableImage { x: 76; y: 28; address: "threeluckysymbols/card " + scene.kind },
        SkinableImage { x: 128; y: 76; width: 80; height: 80; rotation: -16; address: "threeluckysymbols/clover" },
        SkinableImage { x: 762; y: 82; width: 72; height: 72; rotation: 28; address: "threeluckysymbols/horseshoe" },
        Lettering {
            x: 482 - width / 2
            y: 74
            width: Math.min(implicitWidth, 520)
            size: 78
            arc: 0.1
            text: Theme.buttonText(Tr.text(scene.kind === "deluxe" ? "threeluckysymbols.title_deluxe" : "threeluckysymbols.title"))
        },
        Headline {
            visible: scene.hasBonus
            x: 138
            y: 184
            width: 208
            text: Tr.text("threeluckysymbols.triple_bonus")
            color: AssetManager.color("threeluckysymbols/palette/light")
            horizontalAlignment: Text.AlignHCenter
        },
        Repeater {
            model: RecordModel { records: scene.card.bonusLines }

            Item {
                id: bonus

                required property tripleBonusLine record
                required property int index

                x: 138
                y: 226 + index * 138

                SkinableImage { visible: !bonus.record.won; address: "threeluckysymbols/bonus " + scene.kind }
                SkinableImage { visible: bonus.record.won; x: -20; y: -20; address: "threeluckysymbols/bonus won" }
                Repeater {
                    model: 3

                    SkinableImage {
                        required property int index
                        x: 13 + index * 61
                        y: 12
                        width: 60
                        height: 60
                        address: bonus.record.picture
                    }
                }
                Amount {
                    x: 8
                    y: 74
                    width: 192
                    height: 48
                    text: bonus.record.amountText
                    color: AssetManager.color("threeluckysymbols/palette/value")
                    font.pixelSize: 36
                    horizontalAlignment: Text.AlignHCenter
                    verticalAlignment: Text.AlignVCenter
                }
            }
        },
        Repeater {
            model: RecordModel { records: scene.card.tiles }

            CardTile {
                required property scratchTile record
                required property int index

                visible: scene.phase !== "won"
                x: 384 + (index % 3) * 152
                y: 186 + Math.floor(index / 3) * 152
                z: face === "chosen" ? 1 : 0
                touch: 0
                kind: scene.kind
                picture: scene.known(record.picture)
                amount: record.amountText
                isChips: record.hasChips
                animated: scene.settled
                face: scene.card.isRevealed(index) ? "chosen" : scene.rest.indexOf(index) < scene.shown ? "rest" : "covered"
                interactable: face === "covered" && scene.phase === "play" && !lesson.visible && !ThreeLuckySymbols.revealing.busy
                turning: ThreeLuckySymbols.revealing.busy && ThreeLuckySymbols.revealing.origin === this
                onClicked: {
                    ThreeLuckySymbols.revealing.startsAt(this);
                    ThreeLuckySymbols.reveal(index);
                }
                Accessible.name: face === "covered" ? Tr.text("threeluckysymbols.covered", {number: index + 1})
                    : Tr.text("threeluckysymbols.turned", {number: index + 1, amount: amount})
            }
        },
        Panel {
            x: 916
            y: 92
            width: 340
            height: scene.hasBonus ? 436 : 316

            Headline {
                x: 16
                y: 18
                width: parent.width - 32
                text: Tr.text(scene.card.fresh ? "threeluckysymbols.choose" : "threeluckysymbols.your_wins")
                font.pixelSize: Theme.size.amount
                horizontalAlignment: Text.AlignHCenter
            }
            Repeater {
                model: scene.hasBonus ? 4 : 3

                Rectangle {
                    required property int index
                    x: 16
                    y: 72 + index * 76 + (index === 3 ? 4 : 0)
                    width: 308
                    height: index === 3 ? 116 : 68
                    radius: Theme.radius.tile
                    color: AssetManager.color("threeluckysymbols/palette/slot")
                }
            }
            Repeater {
                model: 3

                PartialWin {
                    required property int index
                    readonly property var tile: scene.tileAt(index)

                    x: 16
                    y: 72 + index * 76
                    name: Tr.text("threeluckysymbols.tile" + (index + 1))
                    picture: scene.known(tile?.picture ?? "")
                    amount: tile?.amountText ?? ""
                    isChips: tile?.hasChips ?? true
                    shown: index < scene.card.revealed.length
                    ticked: index < scene.ticks
                    animated: scene.settled
                }
            }
            PartialWin {
                x: 16
                y: 304
                great: true
                name: Tr.text("threeluckysymbols.triple_won")
                picture: scene.known(scene.tileAt(0)?.picture ?? "")
                amount: scene.card.tripleBonusText
                shown: scene.card.hasTripleBonus
                ticked: scene.ticks > 3
                animated: scene.settled
            }
        },
        Item {
            x: 105
            y: 57
            width: 754
            height: 606
            z: 2
            visible: scene.phase === "won"
            scale: visible ? 1 : 0.7

            Behavior on scale { NumberAnimation { duration: Theme.motion.popupIn; easing.type: Easing.OutBack } }
            Rectangle { anchors.fill: parent; radius: 24; color: AssetManager.color("threeluckysymbols/palette/dark") }
            Rays { x: 27; y: -80; width: 700; height: 700; opacity: 0.7 }
            Lettering {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 108 // below the balance that is paid into
                width: Math.min(implicitWidth, 680)
                look: "moon"
                size: 62
                arc: 0.08
                text: Theme.buttonText(Tr.text("threeluckysymbols.won"))
            }
            Column {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 214
                spacing: Theme.space.row

                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    visible: scene.card.wonChips > 0
                    spacing: Theme.space.tile

                    SkinableImage { width: 92; height: 92; address: "icons/chips" }
                    Lettering {
                        anchors.verticalCenter: parent.verticalCenter
                        width: Math.min(implicitWidth, 560)
                        size: 92
                        text: chips.text
                    }
                }
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    visible: scene.card.wonJokers > 0
                    spacing: Theme.space.tile

                    SkinableImage { width: 92; height: 92; address: "icons/joker" }
                    Lettering {
                        anchors.verticalCenter: parent.verticalCenter
                        width: Math.min(implicitWidth, 560)
                        size: 92
                        text: jokers.text
                    }
                }
            }
            DefaultButton {
                id: more
                anchors.horizontalCenter: parent.horizontalCenter
                y: 472
                width: 340
                hero: true
                disabled: true
                text: Tr.text("threeluckysymbols.continue")
                follows: ThreeLuckySymbols.continuing
                onClicked: {
                    scene.leftByPlayer = true;
                    ThreeLuckySymbols.continueFrom(scene.address);
                }
            }
        },
        CardTutorial {
            id: lesson
            z: 2
            x: 105
            y: 57
            width: 754
            height: 606
            kind: scene.kind
        }
    ]
}
