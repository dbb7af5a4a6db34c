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

    // Its crater stands between the words and the pass, where there is room.
    drawingShift: theme === "volcano" ? -Math.min(width < 1200 ? 170 : 48, spare) : 0

    Column {
        id: words
        y: 16
        width: Math.min(parent.width - pass.width * pass.scale - Theme.space.card, 560)
        spacing: Theme.space.card

        Repeater {
            model: [
                {picture: "chips/5", text: "pluscalendar2.ultimate_days"},
                ...(scene.calendar.promisesChest ? [{picture: "pluscalendar2/chest", text: "pluscalendar2.ultimate_chest"}] : []),
                ...(scene.calendar.promisesBonus ? [{picture: "icons/trophy", text: "pluscalendar2.ultimate_bonus"}] : [])
            ]

            Plate {
                id: line

                required property var modelData

                look: "card"
                width: words.width
                height: 124

                Rectangle {
                    x: 10
                    y: 10
                    width: 122
                    height: 104
                    radius: Theme.radius.tile
                    gradient: Gradient {
                        GradientStop { position: 0; color: scene.colors.tile[0] }
                        GradientStop { position: 1; color: scene.colors.tile[1] }
                    }

                    SkinableImage { anchors { fill: parent; margins: 4 } address: line.modelData.picture }
                }
                Paragraph {
                    x: 152
                    width: parent.width - x - 12
                    anchors.verticalCenter: parent.verticalCenter
                    text: Tr.text(line.modelData.text, {days: scene.calendar.daysTotal})
                    color: Ink.main
                    font.pixelSize: words.width < 520 ? Theme.size.text : Theme.size.tile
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
        // Both passes: one plate, with its reason and its button.
        Plate {
            visible: scene.calendar.offersPlus
            look: "tray"
            width: words.width
            height: 104

            Headline {
                visible: scene.calendar.offersBoth && scene.calendar.discount > 0
                x: 26
                width: both.x - x - Theme.space.tile
                anchors.verticalCenter: parent.verticalCenter
                text: words.width < 520 ? reason.replace(": ", ":\n") : reason
                color: Ink.value
                font.pixelSize: words.width < 520 ? Theme.size.tile : Theme.size.section

                readonly property string reason: Tr.text("pluscalendar2.save", {discount: scene.calendar.discount})
            }
            SeasonButton {
                id: both
                x: parent.width - width - 20
                y: 18
                width: Math.max(198, implicitWidth)
                height: 66
                text: Tr.text("pluscalendar2.both_tiers")
                onClicked: PlusCalendar2.show("plusscene", scene.calendar.slug)
            }
        }
    }
    TierPass {
        id: pass
        x: parent.width - width * scale - Math.max(0, (parent.width - 1152) / 2)
        y: 16
        scale: 1.12
        transformOrigin: Item.TopLeft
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
