import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The chest: at rest, crackling while it charges, and rattling when it is full.
Item {
    id: view

    required property SeasonCalendar calendar
    /// On its own screen: it stands open once it is full.
    property bool great: false
    readonly property string mood: calendar.chestFull ? "full"
        : calendar.chestOpen && calendar.chestFills && calendar.chestProgress > 0 ? "charging"
        : "idle"

    width: 240
    height: 220

    SkinableSkeletonGraphic {
        id: chest
        anchors.fill: parent
        address: !view.great ? "pluscalendar2/chest"
            : view.mood === "full" && view.calendar.chestOpen ? "pluscalendar2/great chest open"
            : "pluscalendar2/great chest"
        grey: !view.great && !view.calendar.chestOpen
    }
    SkinableImage {
        id: bolts
        anchors.centerIn: parent
        width: parent.width * 1.2
        height: parent.height * 1.2
        address: "pluscalendar2/bolts"
        opacity: 0
    }
    SkinableImage {
        visible: !view.calendar.chestOpen
        x: parent.width * 0.56
        y: parent.height * 0.52
        width: Math.max(30, parent.width * 0.3)
        height: width
        address: "icons/lock"
    }
    SequentialAnimation {
        id: charge
        loops: 2

        OpacityAnimator { target: bolts; from: 0; to: 1; duration: 60 }
        OpacityAnimator { target: bolts; from: 1; to: 0.3; duration: 90 }
        OpacityAnimator { target: bolts; from: 0.3; to: 1; duration: 60 }
        OpacityAnimator { target: bolts; from: 1; to: 0; duration: 240 }
    }
    onMoodChanged: move()
    Component.onCompleted: move()

    function move() {
        if (mood === "full")
            chest.setAnimation(0, "shake", true);
        else
            chest.resetToSetupPose();
        if (mood === "charging")
            charge.restart();
    }

    Connections {
        target: view.calendar

        function onChanged() {
            if (view.mood === "charging" && view.last !== view.calendar.chestProgress)
                charge.restart();
            view.last = view.calendar.chestProgress;
        }
    }
    property real last: calendar.chestProgress
}
