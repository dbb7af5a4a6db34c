pragma ComponentBehavior: Bound

import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// A corridor of sealed rooms. The one that is bought is entered, and its treasure opens before the reward shows.
Item {
    id: rooms

    readonly property alias list: doors
    /// A close-up is under way.
    readonly property bool busy: claim.running || near
    property bool near: false
    property int claimed: -1
    readonly property RoomDoor middle: doors.currentItem?.room ?? null

    function enter() {
        if (claimed < 0)
            return;
        if (doors.currentItem?.record.day === claimed) {
            claim.restart();
        } else { // the player has moved on: the reward shows without its room
            BonusSounds.play("showReward");
            DailyBonusCalendar.showBuyDayConfirm(claimed, true);
        }
    }
    function leave() {
        near = false;
        claimed = -1;
        zoom.to = 1;
        zoom.restart();
    }

    component Pillar: SkinableImage {
        z: 1
        address: "dailybonuscalendaregypt/images/calendar/pillar"

        SkinableImage {
            x: -30
            visible: opacity > 0.02
            opacity: Math.min(1, Math.abs(doors.horizontalVelocity) / 2600)
            address: "dailybonuscalendaregypt/images/calendar/pillar blurred"
        }
    }

    clip: true
    Component.onDestruction: DailyBonusCalendar.heldDay = -1

    Connections {
        target: DailyBonusCalendar
        function onDayPurchased(day) {
            rooms.claimed = day;
            DailyBonusCalendar.heldDay = day;
            doors.currentIndex = DailyBonusCalendar.rowOf(day);
            arrival.restart();
        }
        function onDayCollected(day) {
            if (rooms.claimed === day)
                rooms.leave();
        }
    }
    // The bought room comes to the middle first.
    Timer { id: arrival; interval: 60; repeat: true; onTriggered: if (doors.isResting) { stop(); rooms.enter(); } }

    Rectangle { anchors.fill: parent; color: "#2C1808" }
    Item {
        id: world
        anchors.fill: parent
        transformOrigin: Item.Center
        // In the close-up it gives way a little, and snaps back.
        transform: Translate {
            x: pull.active ? Math.max(-70, Math.min(70, pull.activeTranslation.x)) : 0

            Behavior on x { NumberAnimation { duration: 300; easing.type: Easing.OutQuad } }
        }

        DragHandler { id: pull; target: null; enabled: rooms.near; yAxis.enabled: false }
        NumberAnimation { id: zoom; target: world; property: "scale"; duration: 800; easing.type: Easing.InOutQuad }
        DoorList {
            id: doors
            anchors.fill: parent
            step: 760
            still: rooms.busy
            onIsRestingChanged: if (isResting && currentItem?.wasLocked) BonusSounds.play("newDoor")
            delegate: Item {
                id: place

                required property bonusDoor record
                required property int index
                readonly property alias room: chamber
                readonly property bool isHeld: DailyBonusCalendar.heldDay === record.day
                property bonusDoor shown
                property int status: BonusCalendar.Open
                /// It has opened while the player was here.
                property bool wasLocked: false

                width: doors.step
                height: 720
                z: ListView.isCurrentItem ? 1 : 0
                visible: !rooms.near || ListView.isCurrentItem
                Binding on shown { value: place.record; when: !place.isHeld; restoreMode: Binding.RestoreNone }
                onShownChanged: {
                    wasLocked = status === BonusCalendar.Locked && shown.status === BonusCalendar.Open;
                    status = shown.status;
                }

                RoomDoor { id: chamber; door: place.shown }
                TapPlate {
                    id: plate
                    look: ""
                    animate: false
                    x: 200
                    y: 200
                    width: 360
                    height: 350
                    onTapped: {
                        if (rooms.busy)
                            return;
                        BonusSounds.play("tap");
                        if (doors.currentIndex !== place.index)
                            doors.currentIndex = place.index;
                        else if (place.shown.status === BonusCalendar.Open)
                            DailyBonusCalendar.showBuyDayConfirm(place.record.day);
                        else if (place.shown.status === BonusCalendar.Locked)
                            DailyBonusCalendar.showLockedDayInfo(place.record.day);
                    }

                    Accessible.role: Accessible.Button
                    Accessible.name: Tr.text("dbc_default.door", {number: place.shown.number})
                    Accessible.onPressAction: plate.click()
                }
                PlusTag { x: 590; y: 250; door: place.shown }
                // Between two rooms stands a pillar, blurred while it rushes by.
                Pillar { x: -60 }
                Pillar { x: doors.step - 60 }
            }
        }
    }
    SequentialAnimation {
        id: claim
        ScriptAction {
            script: {
                BonusSounds.play("zoom");
                rooms.middle.unseal();
            }
        }
        PauseAnimation { duration: 1900 }
        ScriptAction {
            script: {
                rooms.near = true;
                zoom.to = rooms.width / rooms.height >= 2.16 ? 2.1 : 2;
                zoom.restart();
            }
        }
        PauseAnimation { duration: 900 }
        ScriptAction { script: rooms.middle.showTreasure() }
        PauseAnimation { duration: 900 }
        ScriptAction {
            script: {
                BonusSounds.play("showReward");
                rooms.middle.fountain.play();
            }
        }
        PauseAnimation { duration: 1800 }
        ScriptAction {
            script: {
                BonusSounds.play("collect");
                DailyBonusCalendar.showBuyDayConfirm(rooms.claimed, true);
            }
        }
    }
}
