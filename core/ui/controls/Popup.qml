import QtQuick
import Casino.Ui

/// Something said in passing: it shows, can be tapped, and fades by itself.
TapPlate {
    id: popup

    /// What it says, for those who can't see it.
    required property string name

    /// Seconds until it fades; with 0 it stays until it is closed.
    property real fadeTime: 5
    property bool hideOnClick: true
    /// While this is false nothing brings it up.
    property bool showAble: true

    property bool fadesNow: false

    function popUp() {
        if (!showAble)
            return;
        fading.stop();
        fadesNow = false;
        opacity = 1;
        visible = true;
        forceActiveFocus(); // the back key closes it before it leaves the screen
        if (fadeTime > 0)
            fading.start();
    }
    function close() {
        fading.stop();
        visible = false;
    }
    function fade() {
        fading.stop();
        fadesNow = true;
        fading.start();
    }
    function toggle() {
        visible ? close() : popUp();
    }

    visible: false
    animate: false
    clickSound: false
    holdThreshold: 0
    onShowAbleChanged: if (!showAble) close()
    onTapped: if (hideOnClick) close()
    Keys.enabled: visible
    Keys.onEscapePressed: close()
    Keys.onBackPressed: close()

    Accessible.role: Accessible.Button
    Accessible.name: name
    Accessible.onPressAction: popup.click()

    SequentialAnimation {
        id: fading

        PauseAnimation { duration: popup.fadesNow ? 0 : popup.fadeTime * 1000 }
        // An animator would end, and the script run, while the scene around them is being destroyed.
        NumberAnimation { target: popup; property: "opacity"; from: 1; to: 0; duration: 1000 }
        ScriptAction { script: popup.close() }
    }
}
