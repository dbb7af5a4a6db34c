pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// Sells the best tier of a season.
PassScene {
    id: scene

    readonly property var details: RewardHelper.of(calendar.ultimateItem.details)
    /// Where plus isn't on offer, there is room for the rarest of what it brings.
    readonly property var rarest: calendar.offersPlus ? []
        : details.filter(
            (reward, index) => (reward.key === "cosmetic" || reward.key === "jackpotjoker")
                && details.findIndex(first => first.key === reward.key) === index
        )

    Component.onCompleted: PlusCalendar2.blockOffers()
    onClosing: {
        PlusCalendar2.unblockOffers();
        PlusCalendar2.refreshPlayer();
    }

    Column {
        id: words
        y: 60
        width: Math.min(parent.width - 420, 560)
        spacing: Theme.space.card

        Repeater {
            model: [
                {picture: "chips/5", text: "pluscalendar2.ultimate_days"},
                {picture: "pluscalendar2/chest", text: "pluscalendar2.ultimate_chest"},
                {picture: "icons/trophy", text: "pluscalendar2.ultimate_bonus"}
            ]

            Plate {
                id: line

                required property var modelData

                look: "card"
                width: words.width
                height: 104

                SkinableImage { x: 16; y: 12; width: 80; height: 80; address: line.modelData.picture }
                Paragraph {
                    x: 112
                    width: parent.width - x - 16
                    anchors.verticalCenter: parent.verticalCenter
                    text: Tr.text(line.modelData.text, {days: scene.calendar.daysTotal})
                    font.pixelSize: Theme.size.tile
                }
            }
        }
        Row {
            visible: scene.rarest.length > 0
            spacing: Theme.space.card

            Repeater {
                model: scene.rarest

                RewardTile {
                    required property var modelData
                    readonly property bool counted: SeasonGifts.isCounted(modelData)

                    width: 150
                    height: 132
                    reward: modelData
                    amount: counted ? SeasonGifts.amountOf(modelData) : ""
                    text: counted ? "" : SeasonGifts.amountOf(modelData)
                }
            }
        }
        Row {
            visible: scene.calendar.offersPlus
            spacing: Theme.space.tile

            SeasonButton {
                text: Tr.text("pluscalendar2.both_tiers")
                onClicked: PlusCalendar2.show("plusscene", scene.calendar.slug)
            }
            Label {
                visible: scene.calendar.offersBoth && scene.calendar.discount > 0
                height: 56
                verticalAlignment: Text.AlignVCenter
                text: Tr.text("pluscalendar2.save", {discount: scene.calendar.discount})
                color: AssetManager.color("pluscalendar2/palette/gold")
                style: Text.Outline
                styleColor: Theme.color.window
            }
        }
    }
    TierPass {
        id: pass
        x: parent.width - width - Math.max(0, (parent.width - 1140) / 2)
        y: 36
        calendar: scene.calendar
        transform: Translate {
            NumberAnimation on x {
                from: scene.calendar.offersPlus ? scene.width - pass.x : 0
                to: 0
                duration: 1000
                easing.type: Easing.OutBounce
            }
        }
    }
}
