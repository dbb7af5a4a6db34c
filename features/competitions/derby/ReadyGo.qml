import QtQuick
import Casino.Ui

/// "Ready?" three times, then "Go!", with the bugle.
Item {
    id: call

    property bool go: false

    function shout() {
        go = true;
    }

    width: 300
    height: 120
    z: 2000
    onVisibleChanged: {
        go = false;
        show.stop();
        if (visible)
            show.start();
    }
    Component.onCompleted: if (visible) show.start()

    Lettering {
        id: word
        anchors.centerIn: parent
        look: "gold"
        size: 72
        text: Theme.buttonText(Tr.text(call.go ? "racing.go" : "racing.ready"))
    }
    component Punch: NumberAnimation { property: "scale"; from: 1.3; to: 1; duration: 300; easing.type: Easing.OutQuad }
    SequentialAnimation {
        id: show

        ScriptAction { script: bugle.play() }
        Punch { target: word }
        PauseAnimation { duration: 700 }
        Punch { target: word }
        PauseAnimation { duration: 700 }
        Punch { target: word; duration: 100 }
        ScriptAction { script: call.shout() }
        Punch { target: word; from: 0.4; easing.type: Easing.OutBack }
    }
    SkinableAudioInjector { id: bugle; address: "derby/sounds/bugle"; feature: "derby" }
}
