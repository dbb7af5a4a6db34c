pragma ComponentBehavior: Bound

import QtQuick
import Casino.FishNChips
import Casino.Ui

/// A rod: the front sells it, the back tells what it can do.
Item {
    id: card

    required property rodCard rod
    property bool back: false
    readonly property bool current: rod.standing === RodStanding.Current
    readonly property bool forSale: rod.standing === RodStanding.Next || rod.standing === RodStanding.Later

    function flash() {
        shine.restart();
    }

    function turnOver() {
        back = !back;
    }

    width: 276
    height: 580

    component Pearls: Column {
        id: rating

        required property string text
        required property int value

        width: parent?.width ?? 0
        spacing: Theme.space.line

        Accessible.role: Accessible.StaticText
        Accessible.name: value < 0 ? text : text + ": " + value

        Label { width: parent.width; text: rating.text; color: Ink.main; horizontalAlignment: Text.AlignHCenter }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.space.line

            Repeater {
                model: 5

                SkinableImage {
                    required property int index
                    width: 32
                    height: 32
                    address: index < rating.value ? "fishnchips/pearl" : "fishnchips/no pearl"
                }
            }
        }
    }

    Card {
        id: plate
        anchors.fill: parent
        best: card.current
        transform: Scale { id: growth; origin.x: card.width / 2 }

        Headline {
            x: 20
            y: 20
            width: parent.width - 84
            height: 40
            text: Tr.text("fishnchips.card_title", {amount: card.rod.level})
            fontSizeMode: Text.Fit
            verticalAlignment: Text.AlignVCenter
        }
        IconButton {
            x: parent.width - width - 14
            y: 14
            width: 48
            height: 48
            touch: 48
            glyph: card.back ? "back" : "info"
            name: Tr.text(card.back ? "fishnchips.card_front" : "fishnchips.card_back", {amount: card.rod.level})
            onClicked: turn.restart()
        }
        Item {
            visible: !card.back
            anchors.fill: parent

            SkinableImage {
                x: 8
                y: 74
                width: 260
                height: 307
                address: FishNChips.rodPicture("fishnchips/images/shop/rod-level-", card.rod.level)
                grey: card.rod.standing === RodStanding.Later
            }
            Row {
                visible: !card.forSale
                anchors.horizontalCenter: parent.horizontalCenter
                y: 456
                spacing: Theme.space.row

                Tick { visible: card.current; width: 40; height: 40 }
                Headline {
                    height: 40
                    text: Tr.text(card.current ? "fishnchips.own_rod" : "fishnchips.owned")
                    color: Ink.done
                    verticalAlignment: Text.AlignVCenter
                }
            }
            Column {
                visible: card.forSale
                x: 20
                y: 420
                width: parent.width - 40
                spacing: Theme.space.tile

                DefaultButton {
                    visible: card.rod.priceFish !== ""
                    width: parent.width
                    kind: DefaultButton.Primary
                    costs: true
                    icon: "fishnchips/images/fishes/fish-3"
                    text: card.rod.priceFish
                    name: Tr.text("fishnchips.buy_fish", {amount: card.rod.priceFish, level: card.rod.level})
                    disabled: !card.rod.affordable
                    follows: FishNChips.upgrading
                    onClicked: FishNChips.upgradeWithFish(card.rod.level)
                }
                DefaultButton {
                    id: jokers
                    visible: card.rod.priceJokers !== ""
                    width: parent.width
                    kind: DefaultButton.Price
                    costs: false
                    icon: "icons/joker"
                    text: card.rod.priceJokers
                    name: Tr.text("fishnchips.buy_jokers", {amount: card.rod.priceJokers, level: card.rod.level})
                    disabled: card.rod.standing !== RodStanding.Next
                    onClicked: if (!FishNChips.offerRodForJokers(card.rod.level)) shake.restart()

                    SequentialAnimation {
                        id: shake
                        loops: 3
                        XAnimator { target: jokers; from: 0; to: 8; duration: 50 }
                        XAnimator { target: jokers; from: 8; to: -8; duration: 80 }
                        XAnimator { target: jokers; from: -8; to: 0; duration: 50 }
                    }
                }
            }
        }
        Column {
            visible: card.back
            x: 20
            y: 96
            width: parent.width - 40
            spacing: 34

            Pearls { text: Tr.text("fishnchips.status_label_higher_reward"); value: card.rod.ratings[0] }
            Pearls { text: Tr.text("fishnchips.status_label_speed"); value: card.rod.ratings[1] }
            Pearls { text: Tr.text("fishnchips.status_label_fish_limit"); value: card.rod.ratings[2] }
            Pearls { text: Tr.text("fishnchips.status_label_reduce_enemies_success"); value: card.rod.ratings[3] }
        }
        Glow {
            id: light
            anchors.centerIn: parent
            width: 560
            height: 760
            color: Theme.color.glowValue
            opacity: 0
            visible: opacity > 0
        }
    }
    SequentialAnimation {
        id: turn
        NumberAnimation { target: growth; property: "xScale"; to: 0; duration: 300; easing.type: Easing.InQuad }
        ScriptAction { script: card.turnOver() }
        NumberAnimation { target: growth; property: "xScale"; to: 1; duration: 300; easing.type: Easing.OutQuad }
    }
    SequentialAnimation {
        id: shine
        NumberAnimation { target: light; property: "opacity"; to: 1; duration: 120 }
        NumberAnimation { target: light; property: "opacity"; to: 0; duration: 900; easing.type: Easing.InQuad }
    }
}
