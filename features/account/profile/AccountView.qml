pragma ComponentBehavior: Bound

import QtQuick
import Casino.Profile
import Casino.Ui

/// Name, e-mail address and password.
FormPage {
    id: view

    readonly property PersonalData personal: Profile.personal
    readonly property ProfileField password: personal.field("password")

    function register() {
        ScenesManager.showOverlayScene("emailregistration/scenes/emailregistration");
    }

    component Password: FormField {
        id: input

        required property ProfileField field

        visible: !UserData.isGuest // he has none
        width: parent.width
        height: 108
        secret: true
        inputMethodHints: Qt.ImhSensitiveData | Qt.ImhNoPredictiveText | Qt.ImhNoAutoUppercase
        refused: field.state === ProfileField.Refused
        onEdited: field.rest()

        Tick { visible: input.field.state === ProfileField.Saved; x: parent.width - 84; y: 42; width: 28; height: 28 }
    }

    component Head: Item {
        id: head

        property alias picture: picture.address
        property alias text: words.text

        width: parent.width
        height: 72

        Glow { x: -30; y: -36; width: 120; height: 120; opacity: 0.6 }
        SkinableImage { id: picture; y: -4; width: 60; height: 60 }
        Headline { id: words; x: 76; width: head.width - x; height: 56; verticalAlignment: Text.AlignVCenter }
    }
    component Foot: Item { // keeps the button at the lower edge
        width: parent.width
        height: Math.max(0, view.room - Theme.measure.big - 6 - y)
    }

    picture: "profile/keys"
    title: Tr.text("profile.account_title")
    line: Tr.text("profile.account_line")
    parted: true
    leftFields: [
        Head { picture: "profile/letter"; text: Tr.text("profile.name_email") },
        ProfileTextField {
            label: Tr.text("profile.name")
            field: view.personal.field("name")
            readOnly: !view.personal.nameChangeAllowed
            hint: Tr.text(readOnly ? "profile.name_fixed" : "profile.name_choice")
            savesItself: false
            onFinished: text => view.personal.chooseName(text)
        },
        // A guest's address comes with an account: saved alone, it would cost him the chips for that.
        PickedField {
            visible: UserData.isGuest
            width: parent.width
            label: Tr.text("profile.email")
            placeholder: Tr.text("profile.register")
            picture: "profile/letter"
            onClicked: view.register()
        },
        ProfileTextField {
            visible: !UserData.isGuest
            label: Tr.text("profile.email")
            field: view.personal.field("email")
            inputMethodHints: Qt.ImhEmailCharactersOnly
        },
        FormField {
            visible: text !== ""
            width: parent.width
            height: 108
            label: Tr.text("profile.linked_account")
            text: view.personal.linkedAccount
            readOnly: true

            SkinableImage { x: parent.width - 46; y: 40; width: 32; height: 32; address: "profile/lock" }
        }
    ]
    rightFields: [
        Head { picture: "profile/key"; text: Tr.text("profile.password") },
        Password { id: current; field: view.password; label: Tr.text("profile.password_current"); onConfirmed: wanted.begin() },
        Password { id: wanted; field: view.password; label: Tr.text("profile.password_new"); onConfirmed: repeated.begin() },
        Password { id: repeated; field: view.password; label: Tr.text("profile.password_repeat"); onConfirmed: submit.click() },
        Paragraph { visible: UserData.isGuest; width: parent.width; text: Tr.text("profile.guest_password") },
        Foot { },
        DefaultButton {
            visible: UserData.isGuest
            width: parent.width
            height: Theme.measure.big
            kind: DefaultButton.Primary
            text: Tr.text("profile.register")
            onClicked: view.register()
        },
        DefaultButton {
            id: submit
            visible: !UserData.isGuest
            width: parent.width
            height: Theme.measure.big
            kind: empty ? DefaultButton.Secondary : DefaultButton.Primary
            text: Tr.text("profile.password_submit")
            follows: view.personal.changingPassword
            onClicked: empty ? empty.begin() : view.personal.changePassword(current.text, wanted.text, repeated.text)

            readonly property FormField empty: !current.text ? current : !wanted.text ? wanted : !repeated.text ? repeated : null
        }
    ]

    Connections {
        target: view.personal.changingPassword

        function onSucceeded() {
            current.text = wanted.text = repeated.text = "";
        }
    }
}
