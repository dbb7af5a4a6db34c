import QtQuick
import Casino.Login
import Casino.Web

/// In a file of its own, so that the web engine is loaded only for those who need it.
WebView {
    id: page

    signal shown
    signal failed

    mayGoTo: target => PavexSignIn.mayGoTo(target)
    onFinished: succeeded => succeeded ? page.shown() : page.failed()
    onLost: page.failed()
    Component.onCompleted: address = PavexSignIn.address
}
