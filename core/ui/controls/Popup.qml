import QtQuick

/// Something said in passing: it shows, can be tapped, and fades by itself.
Item {
    id: popup

    /// Seconds until it fades; with 0 it stays until it is closed.
    property real fadeTime: 5
    property bool hideOnClick: true
    /// While this is false nothing brings it up.
    property bool showAble: true

    signal tapped

    property bool fadesNow: false

    function popUp() {
        if (!showAble)
            return;
        fading.stop();
        fadesNow = false;
        opacity = 1;
        visible = true;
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
    onShowAbleChanged: if (!showAble) close()

    TapHandler {
        onTapped: {
            popup.tapped();
            if (popup.hideOnClick)
                popup.close();
        }
    }
    SequentialAnimation {
        id: fading

        PauseAnimation { duration: popup.fadesNow ? 0 : popup.fadeTime * 1000 }
        OpacityAnimator { target: popup; from: 1; to: 0; duration: 1000 }
        ScriptAction { script: popup.close() }
    }
}
