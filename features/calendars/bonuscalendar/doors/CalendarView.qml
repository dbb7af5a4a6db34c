import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// The doors in the season's world, and what the player does with the one in the middle.
Plate {
    id: view

    /// A reward is being shown: nothing lies over it.
    readonly property bool busy: world.item?.busy ?? false
    /// Its room is being entered, and nobody has told the reward yet; -1: none.
    readonly property int unseen: world.item?.claimed ?? -1
    readonly property var list: world.item?.list ?? null
    readonly property var record: list?.currentItem?.record
    readonly property bool narrow: width < 1180

    signal factoryWanted

    function showFirst() {
        if (!busy)
            list?.showFirst(false);
    }

    look: "on art" // for the colours of its texts

    Component { id: street; StreetView { } }
    Component { id: rooms; RoomsView { } }
    Loader {
        id: world
        anchors.fill: parent
        sourceComponent: DailyBonusCalendar.theme.rooms ? rooms : street
    }
    EmptyState {
        visible: DailyBonusCalendar.doors.length === 0
        anchors.centerIn: parent
        width: 520
        icon: "dailybonuscalendar/calendar"
        title: Tr.text("dbc_default.no_doors")
    }
    Item {
        id: hud
        anchors {
            left: parent.left
            right: parent.right
            bottom: parent.bottom
            leftMargin: Theme.space.edge + Stage.notch
            rightMargin: anchors.leftMargin
            bottomMargin: Theme.space.edge
        }
        height: 92
        opacity: view.busy ? 0 : 1
        enabled: !view.busy

        Behavior on opacity { NumberAnimation { duration: Theme.motion.screen } }

        FactoryStatus {
            anchors.bottom: parent.bottom
            transformOrigin: Item.BottomLeft
            scale: view.narrow ? 0.78 : 1
            onClicked: view.factoryWanted()
        }
        DefaultButton {
            id: open

            readonly property int status: view.record?.status ?? BonusCalendar.Purchased
            readonly property bool beckons: view.record?.beckons ?? false

            visible: status !== BonusCalendar.Purchased || beckons
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
            width: 300
            hero: status === BonusCalendar.Open || beckons
            text: Tr.text(
                beckons ? DailyBonusCalendar.plusBought ? "dbc_default.take_plus"
                    : "dbc_default.see_pass"
                    : status === BonusCalendar.Open ? "dbc_default.open"
                    : "dbc_default.when"
            )
            onClicked: {
                if (beckons)
                    DailyBonusCalendar.tapReward(view.record.day);
                else if (status === BonusCalendar.Open)
                    DailyBonusCalendar.showBuyDayConfirm(view.record.day);
                else
                    DailyBonusCalendar.showLockedDayInfo(view.record.day);
            }
        }
        TimeTile {
            x: view.narrow ? plus.x + (plus.width - width) / 2 : plus.x - width - Theme.space.card
            y: view.narrow ? plus.y - height - 6 : plus.y + (plus.height - height) / 2
        }
        PlusButton { id: plus; x: parent.width - width; y: parent.height - height }
    }
}
