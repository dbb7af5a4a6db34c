import QtQuick
import Casino.Login
import Casino.Web

/// The page of this attempt. In a file of its own, for not every build has the web engine.
WebView {
    id: page

    signal shown
    signal failed

    mayGoTo: target => PavexSignIn.mayGoTo(target)
    onFinished: succeeded => succeeded ? page.shown() : page.failed()
    onLost: page.failed()
    Component.onCompleted: address = PavexSignIn.address

    // That there is no page is known before anybody listens.
    Timer {
        interval: 1
        running: page.unavailable
        onTriggered: page.failed()
    }
}
