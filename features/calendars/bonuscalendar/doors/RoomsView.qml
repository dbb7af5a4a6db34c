pragma ComponentBehavior: Bound

import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// The gates of a temple street. The one that is bought is entered, and its treasure opens before the reward shows.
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
        if (middle)
            middle.entered = false;
        zoom.to = 1;
        zoom.restart();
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

    Item {
        id: world

        property real zoomed: 1

        anchors.fill: parent
        transform: [
            Scale { origin.x: world.width / 2; origin.y: 484; xScale: world.zoomed; yScale: world.zoomed },
            // In the close-up it gives way a little, and snaps back.
            Translate {
                x: pull.active ? Math.max(-70, Math.min(70, pull.activeTranslation.x)) : 0

                Behavior on x { NumberAnimation { duration: 300; easing.type: Easing.OutQuad } }
            }
        ]

        DragHandler { id: pull; target: null; enabled: rooms.near; yAxis.enabled: false }
        NumberAnimation { id: zoom; target: world; property: "zoomed"; duration: 800; easing.type: Easing.InOutQuad }
        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 1680
            height: 720
            address: "dailybonuscalendaregypt/dusk"
        }
        Repeater {
            model: [-250, 250]

            SkinableImage {
                required property int modelData
                x: (world.width - width) / 2 + modelData
                y: 394
                address: "dailybonuscalendaregypt/images/calendar/fire"
            }
        }
        Glow { anchors.horizontalCenter: parent.horizontalCenter; y: 20; width: 900; height: 760; color: "#FFD27A"; opacity: 0.6 }
        DoorList {
            id: doors
            anchors.fill: parent
            step: 454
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
                /// The room has opened while the player was here.
                property bool wasLocked: false

                /// From 0, in the middle, to 1, a door away.
                readonly property real away: Math.min(1, Math.abs(x + width / 2 - doors.contentX - doors.width / 2) / doors.step)

                width: doors.step
                height: 720
                z: 1 - away
                Binding on shown { value: place.record; when: !place.isHeld; restoreMode: Binding.RestoreNone }
                onShownChanged: {
                    wasLocked = status === BonusCalendar.Locked && shown.status === BonusCalendar.Open;
                    status = shown.status;
                }

                TapPlate {
                    id: plate
                    look: ""
                    animate: false
                    x: (place.width - width) / 2
                    y: 590 - height
                    width: 250
                    height: 340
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
                RoomDoor {
                    id: chamber
                    x: (place.width - width) / 2
                    y: 590 - height - 14 * place.away
                    scale: 1.06 - 0.32 * place.away
                    inFront: place.away < 0.5
                    raised: rooms.width < 1180 ? 18 * place.away : 0 // on a tablet the time left stands below it
                    door: place.shown

                    PlusTag { x: 392 - 50 * place.away; y: 225 - 30 * place.away; door: place.shown; scale: 0.95 + 0.15 * place.away }
                }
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
                zoom.to = 2.1;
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
