pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// What moves views: pages that take turns, lists that scroll to a row, cards in a fan, counting and turning coins.
Item {
    id: page

    Panel {
        x: 40
        y: 30
        width: 590
        height: 300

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
                    name: modelData.name
                    width: 130
                    height: 48

                    Label { anchors.centerIn: parent; text: button.name }
                }
            }
            DefaultButton { text: "Back"; width: 110; height: 48; onClicked: pages.activatePreviousView() }
        }
        SwitchViews {
            id: pages
            x: 20
            y: 90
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
                    text: trophy.greyAmount > 0 ? "Win it" : "Lose it"
                    width: 130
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
                Paragraph { width: parent.width; text: "Jokers change any picture on the reels." }
            }
        }
    }
    Panel {
        x: 650
        y: 30
        width: 590
        height: 300

        Flickable {
            id: list
            x: 20
            y: 20
            width: 360
            height: 260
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
            x: 400
            y: 20
            spacing: 12

            DefaultButton { text: "To 12th"; width: 170; onClicked: scroll.scrollToChild(players.itemAt(11), ScrollTo.MiddleCentre) }
            DefaultButton { text: "To the top"; width: 170; onClicked: scroll.scrollToTop() }
            DefaultButton { text: "Hide me"; width: 170; onClicked: hiding.start(); FadeOut { id: hiding; target: list } }
        }
    }
    Panel {
        x: 40
        y: 350
        width: 1200
        height: 200

        Row {
            x: 30
            anchors.verticalCenter: parent.verticalCenter
            spacing: 30

            SpriteSheetAnimator { address: "effects/coin" }
            SpriteSheetAnimator { address: "effects/coin"; fps: 30; width: 80; height: 128 }
            Headline { text: ticker.text; width: 180; anchors.verticalCenter: parent.verticalCenter }
            DefaultButton { text: "Count"; width: 130; anchors.verticalCenter: parent.verticalCenter; onClicked: ticker.run(0, 2500000) }
        }
        CardFan {
            x: 720
            y: 24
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
}
