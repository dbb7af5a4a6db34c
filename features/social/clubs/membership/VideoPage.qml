import QtQuick
import Casino.Web

/// In a file of its own, for not every build has the web engine.
WebView {
    id: page

    signal failed

    onFinished: succeeded => { if (!succeeded) page.failed(); }
    onLost: page.failed()

    Timer { interval: 1; running: page.unavailable; onTriggered: page.failed() }
}
