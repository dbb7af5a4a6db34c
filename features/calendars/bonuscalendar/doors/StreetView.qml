pragma ComponentBehavior: Bound

import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// A street with a house for each day, in the season's world. What lies further away passes slower.
Item {
    id: street

    readonly property alias list: doors
    readonly property var colors: AssetManager.palette("dailybonuscalendar" + DailyBonusCalendar.theme.name)
    readonly property string layers: `dailybonuscalendar${DailyBonusCalendar.theme.name}/layers/`
    /// Only houses can be entered.
    readonly property bool busy: false

    component Decoration: SkinableImage {
        // Some seasons hang them up anew each time.
        readonly property int jitter: DailyBonusCalendar.theme.jitter
        transform: Translate { id: moved }
        Component.onCompleted: {
            moved.x = (Math.random() - 0.5) * 2 * jitter;
            moved.y = (Math.random() - 0.5) * jitter;
        }
    }

    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: street.colors.sky[0] }
            GradientStop { position: 0.2; color: street.colors.sky[1] }
            GradientStop { position: 0.36; color: street.colors.sky[2] }
            GradientStop { position: 0.5; color: street.colors.sky[3] }
            GradientStop { position: 0.62; color: street.colors.sky[4] }
        }
    }
    Decoration { x: street.width / 2 - 112; y: -24; address: street.layers + "sky" }
    ParallaxLayer { y: 70; height: 400; address: street.layers + "far"; speed: 0.08; walked: doors.contentX }
    Decoration { x: street.width / 2 - 640; y: 66; address: street.layers + "above" }
    Decoration { x: street.width / 2; y: 66; mirror: true; address: street.layers + "above" }
    Decoration { x: street.width / 2 - 1280; y: 66; mirror: true; address: street.width > 1280 ? street.layers + "above" : "" }
    Decoration { x: street.width / 2 + 640; y: 66; address: street.width > 1280 ? street.layers + "above" : "" }
    ParallaxLayer { y: 180; height: 540; address: street.layers + "near"; speed: 0.34; walked: doors.contentX }
    Glow {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 60
        width: 760
        height: 620
        color: street.colors.lit
        opacity: 0.45
    }
    DoorList {
        id: doors
        anchors.fill: parent
        step: 443
        reuseItems: true
        delegate: Item {
            id: place

            required property bonusDoor record
            required property int index
            /// From 0, in the middle, to 1, a door away.
            readonly property real away: Math.min(1, Math.abs(x + width / 2 - doors.contentX - doors.width / 2) / doors.step)
            readonly property bool isHeld: DailyBonusCalendar.heldDay === record.day
            property bonusDoor shown

            width: doors.step
            height: 720
            z: 1 - away
            // A house that moves in elsewhere opens nothing.
            ListView.onPooled: house.settled = false
            ListView.onReused: house.settled = true
            Binding on shown { value: place.record; when: !place.isHeld; restoreMode: Binding.RestoreNone }

            TapPlate {
                id: plate

                readonly property int status: place.shown.status

                look: ""
                animate: false
                x: (place.width - width) / 2
                y: house.y + 508 - height
                width: 250
                height: 340
                onTapped: {
                    BonusSounds.play("tap");
                    if (doors.currentIndex !== place.index)
                        doors.currentIndex = place.index;
                    else if (status === BonusCalendar.Open)
                        DailyBonusCalendar.showBuyDayConfirm(place.record.day);
                    else if (status === BonusCalendar.Locked)
                        DailyBonusCalendar.showLockedDayInfo(place.record.day);
                }

                Accessible.role: Accessible.Button
                Accessible.name: Tr.text("dbc_default.door", {number: place.shown.number})
                Accessible.onPressAction: plate.click()
            }
            StreetDoor {
                id: house
                x: (place.width - width) / 2
                y: 580 - 508 - 24 * place.away
                scale: 1 - 0.32 * place.away
                inFront: place.away < 0.5
                door: place.shown

                PlusTag { x: 392; y: 232; door: place.shown; scale: 1 + 0.3 * place.away }
            }
        }
    }
    Rectangle {
        y: 600
        width: parent.width
        height: 120
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(street.colors.night, 0) }
            GradientStop { position: 1; color: Qt.alpha(street.colors.night, 0.6) }
        }
    }
}
