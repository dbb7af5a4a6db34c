pragma ComponentBehavior: Bound

import QtQuick
import Casino.SideMenu
import Casino.Ui

/// Why a guest should have an account, and the ways to one.
Column {
    id: page

    readonly property string registration: "emailregistration/scenes/emailregistration"
    readonly property bool isPartner: SideMenu.rows.partnerLogin

    spacing: Theme.space.card

    Column {
        width: page.width
        spacing: Theme.space.row

        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            address: SideMenu.logo
        }
        Repeater {
            model: Theme.logo(SideMenu.localeLong)

            Lettering {
                required property string modelData
                required property int index

                x: (page.width - width) / 2
                width: Math.min(implicitWidth, page.width - Theme.space.edge)
                text: modelData
                size: Theme.size.screen
                look: index === 0 ? Theme.loading.letters : "gold"
            }
        }
    }
    Paragraph {
        width: page.width
        text: Tr.text("sidemenu.keep_chips")
        horizontalAlignment: Text.AlignHCenter
    }
    DefaultButton {
        visible: page.isPartner
        width: page.width
        height: Theme.measure.big
        kind: DefaultButton.Primary
        text: Tr.text("sidemenu.partner")
        follows: SideMenu.connecting
        onClicked: SideMenu.connectWithPartner()
    }
    DefaultButton {
        id: email
        visible: !page.isPartner
        width: page.width
        height: Theme.measure.big
        kind: DefaultButton.Primary
        text: Tr.text("sidemenu.email")
        onClicked: SideMenu.showOverlay(page.registration)
    }
    DefaultButton {
        visible: SideMenu.rows.google
        width: page.width
        height: email.visible ? Theme.measure.button : Theme.measure.big
        kind: email.visible ? DefaultButton.Secondary : DefaultButton.Primary
        text: Tr.text("sidemenu.google")
        follows: SideMenu.connecting
        onClicked: SideMenu.connectWithGoogle()
    }
    DefaultButton {
        visible: !page.isPartner
        width: page.width
        text: Tr.text("sidemenu.have_account")
        onClicked: ScenesManager.showPopupScene("login/loginscene")
    }
}
