import QtQuick
import Casino.TreasureQuest
import Casino.Ui

/// Leads out of the quest once collecting has failed or takes long: what waits is offered again with the next opening.
CloseButton {
    id: button

    property Action follows

    function leave() {
        if (visible)
            TreasureQuest.leave();
    }

    x: parent ? parent.width - width - Theme.space.edge - Stage.notch : 0
    y: 12
    visible: false
    onClicked: leave()

    Connections {
        target: button.follows

        function onFailed() { button.visible = true; }
    }
    Timer { running: button.follows?.busy ?? false; interval: 4000; onTriggered: button.visible = true }
}
