import QtQuick
import Casino.Ui

/// The address is registered, but its owner hasn't confirmed it yet.
StagePopup {
    id: scene

    title: Tr.text("registration.pending")
    text: Tr.text("registration.pending_desc", {email: UserData.email})
    stage: "stages/sky"
    hero: "registration/mailbox"
    seeThrough: true // the menu opens it as an overlay
    perks: [
        {picture: "registration/mail", text: Tr.text("registration.open_mail")},
        {picture: "registration/link", text: Tr.text("registration.tap_link")}
    ]
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.got_it"); onClicked: scene.closeScene() }
}
