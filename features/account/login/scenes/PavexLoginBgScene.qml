import QtQuick
import Casino.Login
import Casino.Ui

/// The partner's own page, below a strip that tells whose it is and leads back.
Scene {
    id: scene

    readonly property bool hasPage: String(PavexSignIn.address) !== ""
    readonly property alias isUp: pane.isUp
    property bool isLeaving: false

    seeThrough: false
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    onClosing: isLeaving = true

    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    Scenery {
        view: Scenery.Room
        anchors.fill: parent
    }
    Item {
        id: strip
        x: Stage.notch + Theme.space.edge
        width: scene.width - 2 * x
        height: Math.floor(scene.height / 10)

        SkinableImage {
            id: key
            anchors.verticalCenter: parent.verticalCenter
            address: "icons/key"
            width: 44
            height: 44
        }
        Headline {
            anchors { left: key.right; leftMargin: Theme.space.tile; right: close.left; verticalCenter: parent.verticalCenter }
            text: Tr.text("login.partner_title")
            font.pixelSize: Theme.size.amount
        }
        CloseButton {
            id: close
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            onClicked: scene.closeScene()
        }
    }
    WebPane {
        id: pane
        anchors { fill: parent; topMargin: strip.height }
        enabled: !scene.isLeaving
        source: "qrc:/qt/qml/Casino/Login/PartnerPage.qml"
        wanted: scene.hasPage
        tryAgain: Tr.text("login.partner_again")
        failure { icon: "common/error"; title: Tr.text("login.partner_failed"); text: Tr.text("login.partner_failed_desc") }
    }
}
