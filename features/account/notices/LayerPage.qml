import QtQuick
import Casino.Web

/// In a file of its own, for not every build has the web engine.
WebView {
    id: page

    signal shown
    signal failed

    showsBoxes: false
    onFinished: succeeded => succeeded ? page.shown() : page.failed()
    onLost: page.failed()

    // That there is no page is known before anybody listens.
    Timer {
        interval: 1
        running: page.unavailable
        onTriggered: page.failed()
    }
}
