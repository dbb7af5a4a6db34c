pragma ComponentBehavior: Bound

import QtQuick
import Casino.Profile
import Casino.Ui

/// Name, e-mail address and password.
FormPage {
    id: view

    readonly property PersonalData personal: Profile.personal
    readonly property ProfileField password: personal.field("password")

    component Password: FormField {
        id: input

        required property ProfileField field

        width: parent.width
        height: 108
        secret: true
        inputMethodHints: Qt.ImhSensitiveData | Qt.ImhNoPredictiveText | Qt.ImhNoAutoUppercase
        refused: field.state === ProfileField.Refused
        onEdited: field.rest()

        Tick { visible: input.field.state === ProfileField.Saved; x: parent.width - 84; y: 42; width: 28; height: 28 }
    }

    picture: "profile/keys"
    title: Tr.text("profile.account_title")
    line: Tr.text("profile.account_line")
    leftFields: [
        ProfileTextField {
            label: Tr.text("profile.name")
            field: view.personal.field("name")
            readOnly: !view.personal.nameChangeAllowed
            hint: readOnly ? Tr.text("profile.name_fixed") : ""
        },
        ProfileTextField {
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
        },
        Item {
            width: parent.width
            height: 556 - y

            Card {
                y: parent.height - height
                width: parent.width
                height: Math.min(parent.height, 290)

                Glow { anchors.centerIn: me; width: 260; height: 200 }
                Avatar { id: me; anchors.centerIn: parent; anchors.verticalCenterOffset: -6; width: parent.height * 0.48; own: true }
                NameLabel {
                    x: Theme.space.inner
                    y: parent.height - height - Theme.space.tile
                    width: parent.width - 2 * x
                    text: UserData.userName
                    font.family: Theme.font.display
                    font.pixelSize: Theme.size.title
                    horizontalAlignment: Text.AlignHCenter
                }
            }
        }
    ]
    rightFields: [
        Password { id: current; field: view.password; label: Tr.text("profile.password_current"); onConfirmed: wanted.begin() },
        Password { id: wanted; field: view.password; label: Tr.text("profile.password_new"); onConfirmed: repeated.begin() },
        Password { id: repeated; field: view.password; label: Tr.text("profile.password_repeat"); onConfirmed: submit.click() },
        DefaultButton {
            id: submit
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
