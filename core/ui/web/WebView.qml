import QtQuick
import Casino.Ui

/// A page of the web within a screen. It can draw, sound and talk to the web; everything else of the device is closed to
/// it: files, windows, downloads, camera, and every address that isn't of the web.
Item {
    id: web

    property url address
    /// Run on every page, in this order, each once.
    property list<string> scripts
    /// Of the page's own players. Silence for the whole app counts besides.
    property real volume: 1
    /// What the page says or asks in a box is shown to the player. Without it a question is answered with no.
    property bool showsBoxes: true
    /// No page can be shown on this device: the screen has to say so.
    readonly property bool unavailable: engine.refused || engine.status === Loader.Error

    /// Asked before every address of the web that the page wants to go to.
    property var mayGoTo: target => true

    signal finished(bool succeeded)
    /// What the page says in a box of its own.
    signal messageEmitted(string message)
    /// Its process has ended.
    signal lost

    Component.onCompleted: {
        engine.refused = !GamePage.admitView();
        if (!engine.refused)
            engine.setSource("EngineView.qml", {view: web});
    }

    Loader {
        id: engine

        property bool refused: false

        anchors.fill: parent
    }
}
