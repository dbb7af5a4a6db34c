pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// What moves views: pages that take turns, lists that scroll to a row, cards in a fan, counting and turning coins, and
/// stars that fall into a chest.
Item {
    id: page

    Panel {
        x: 40
        y: 24
        width: 590
        height: 284

        Row {
            x: 20
            y: 20
            spacing: 12

            Repeater {
                model: [overview, prizes, rules]

                SwitchViewButton {
                    id: button
                    required property ViewPage modelData
                    switchViewToActivate: modelData
                    name: Words.say(modelData.name)
                    width: 130
                    height: 48

                    Label {
                        anchors.fill: parent
                        anchors.margins: 8
                        text: button.name
                        horizontalAlignment: Text.AlignHCenter
                        verticalAlignment: Text.AlignVCenter
                    }
                }
            }
            DefaultButton { text: Words.say("Back"); width: 122; height: 48; onClicked: pages.activatePreviousView() }
        }
        SwitchViews {
            id: pages
            x: 20
            y: 84
            width: parent.width - 40
            height: 190
            initialActiveView: "overview"

            SwitchView {
                id: overview
                name: "Overview"
                GreyEffect {
                    id: trophy
                    anchors.centerIn: parent
                    width: 150
                    height: 150
                    address: "icons/trophy"
                }
                DefaultButton {
                    text: Words.say(trophy.greyAmount > 0 ? "Win it" : "Lose it")
                    width: 160
                    y: 70
                    x: parent.width - width
                    onClicked: trophy.greyAmount > 0 ? trophy.fadeFromGrey(600) : trophy.fadeToGrey(600)
                }
            }
            SwitchView {
                id: prizes
                name: "Prizes"
                SkinableImage { anchors.centerIn: parent; width: 150; height: 150; address: "icons/gem" }
            }
            SwitchView {
                id: rules
                name: "Rules"
                Paragraph { width: parent.width; text: Words.say("Jokers change any picture on the reels.") }
            }
        }
    }
    Panel {
        x: 650
        y: 24
        width: 590
        height: 284

        Flickable {
            id: list
            x: 20
            y: 20
            width: 340
            height: 248
            contentHeight: rows.height
            clip: true

            Column {
                id: rows
                width: list.width
                spacing: Theme.space.row

                Repeater {
                    id: players
                    model: 20

                    Card {
                        id: row
                        required property int index
                        width: rows.width
                        height: 56
                        best: index === 11

                        Label { anchors.centerIn: parent; text: row.index + 1 }
                    }
                }
            }
            ScrollTo { id: scroll; view: list; duration: 700 }
        }
        Column {
            x: 380
            y: 20
            spacing: 12

            DefaultButton {
                text: Words.say("To 12th")
                width: 190
                onClicked: scroll.scrollToChild(players.itemAt(11), ScrollTo.MiddleCentre)
            }
            DefaultButton { text: Words.say("To the top"); width: 190; onClicked: scroll.scrollToTop() }
            DefaultButton { text: Words.say("Hide it"); width: 190; onClicked: hiding.start(); FadeOut { id: hiding; target: list } }
        }
    }
    Panel {
        x: 40
        y: 324
        width: 1200
        height: 184

        Row {
            x: 30
            anchors.verticalCenter: parent.verticalCenter
            spacing: 24

            SpriteSheetAnimator { address: "effects/coin" }
            SpriteSheetAnimator {
                id: tinted
                address: "effects/coin"
                colorAddress: "colors/common/confetti_2"
                animateOnAwake: false
                isLooping: false
                width: 80
                height: 128

                Clock { running: true; delay: 1.6; fluctuation: 0.8; onTriggered: tinted.animate() }
            }
            Headline { text: ticker.text; width: 170; anchors.verticalCenter: parent.verticalCenter }
            DefaultButton {
                text: Words.say("Count")
                width: 130
                anchors.verticalCenter: parent.verticalCenter
                onClicked: ticker.run(0, 2500000)
            }
        }
        CardFan {
            x: 720
            y: 20
            width: 460
            height: 160
            model: 5
            step: 78
            delegate: Card {
                id: card
                required property int index
                width: 96
                height: 132

                GreyEffect { anchors.centerIn: parent; width: 64; height: 64; address: "icons/gem"; greyAmount: card.index / 4 }
            }
        }
        NumberTicker { id: ticker; duration: 1500; Component.onCompleted: run(0, 2500000) }
    }
    Panel {
        x: 40
        y: 524
        width: 1200
        height: 130

        SkinableImage { id: chest; x: 40; y: 6; width: 116; height: 116; address: "common/chest" }
        Amount { x: 180; width: 80; anchors.verticalCenter: parent.verticalCenter; text: stars.calls; font.pixelSize: Theme.size.big }
        DefaultButton {
            x: 290
            anchors.verticalCenter: parent.verticalCenter
            text: Words.say("Fill the chest")
            width: 260
            onClicked: stars.run(12, 2)
        }
        WeightedCallbackSequence {
            id: stars
            onCalled: {
                jukebox.playAsOneShot("star");
                hop.restart();
            }
        }
        ScaleAnimator { id: hop; target: chest; from: 1.12; to: 1; duration: Theme.motion.release; easing.type: Easing.OutBack }
        Jukebox {
            id: jukebox
            Track { name: "star"; address: "sounds/sfx/slot_pling"; volume: 0.4 }
            Track { name: "hello"; address: "sounds/sfx/popup"; volume: 0.4 }
        }
        JukeboxPlayer { jukebox: jukebox; soundIndex: "hello"; playOnAwake: true }
    }
}
