import QtQuick
import Casino.Ui

/// Fades an item out and then hides it. When it is shown again it looks as before.
SequentialAnimation {
    id: fade

    required property Item target
    property int delay: 0
    property int duration: Theme.motion.hide

    property real before: 1

    function hide() {
        target.visible = false;
        target.opacity = before;
    }

    onStarted: before = target.opacity

    PauseAnimation { duration: fade.delay }
    NumberAnimation { target: fade.target; property: "opacity"; to: 0; duration: fade.duration }
    ScriptAction { script: fade.hide() }
}
