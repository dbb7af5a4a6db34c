pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// Which tiers are the player's. It folds once all are.
Item {
    id: menu

    required property SeasonCalendar calendar
    readonly property bool folded: calendar.ownsPlus && calendar.ownsUltimate
    readonly property real cell: calendar.offersPlus ? 132 : 202

    width: folded ? 64 : 232
    height: 500

    Behavior on width { NumberAnimation { duration: 500; easing.type: Easing.InOutQuad } }

    Column {
        y: 84
        spacing: 6

        Repeater {
            model: menu.calendar.offersPlus ? ["ultimate", "plus", "free"] : ["ultimate", "free"]

            TapPlate {
                id: row

                required property string modelData
                readonly property bool owned: row.modelData === "free"
                    || (row.modelData === "plus" ? menu.calendar.ownsPlus : menu.calendar.ownsUltimate)

                look: "card"
                width: menu.width
                height: menu.cell
                interactable: !owned
                onTapped: PlusCalendar2.show("ultimatescene", menu.calendar.slug)

                Accessible.role: owned ? Accessible.StaticText : Accessible.Button
                Accessible.name: Tr.text("pluscalendar2.tier_" + row.modelData)
                Accessible.onPressAction: row.click()

                SkinableImage {
                    x: menu.folded ? 6 : 12
                    y: (parent.height - height) / 2
                    width: menu.folded ? 52 : 60
                    height: width
                    address: row.modelData === "free" ? "icons/gift" : row.modelData === "plus" ? "icons/gem" : "icons/crown"
                }
                Column {
                    visible: !menu.folded
                    x: 80
                    width: 144
                    anchors.verticalCenter: parent.verticalCenter
                    spacing: 4

                    Headline { width: parent.width; text: Tr.text("pluscalendar2.tier_" + row.modelData) }
                    Label {
                        width: parent.width
                        text: Tr.text(row.owned ? "pluscalendar2.owned" : "pluscalendar2.unlock_tier")
                        color: row.owned ? Ink.done : Ink.value
                        font.pixelSize: Theme.size.small
                    }
                }
            }
        }
    }
}
