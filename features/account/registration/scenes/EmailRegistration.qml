pragma ComponentBehavior: Bound

import QtQuick
import Casino.Registration
import Casino.Ui

/// The form for an account with an e-mail address.
FeatureScene {
    id: scene

    undisturbed: true // who types wants to see it

    function submit() {
        const fault = Registration.submit(name.text, email.text, password.text, repeated.text, newsletter.checked);
        for (const field of [name, email, password, repeated]) {
            field.error = field.objectName === fault.field ? Tr.text(fault.textKey) : "";
            if (field.error)
                field.begin();
        }
    }

    component Field: FormField {
        id: field
        property FormField next
        width: column.width
        onEdited: error = ""
        onConfirmed: next?.begin()
        Keys.onTabPressed: field.next?.begin()
    }

    title: Tr.text("registration.title")
    backdrop: "registration/backdrop"
    apart: true
    world: [
        Invitation {
            x: 40 - scene.narrower / 16
            y: 100
            scale: 1 - scene.narrower / 1800
            bonus: "+" + Registration.bonusText(scene.parameter.ExtraChips ?? 0)
        },
        Panel {
            x: 600 - scene.narrower * 0.46
            y: 92 + (616 - height) / 2
            width: 628 - scene.narrower * 0.45
            height: column.height + 48

            Column {
                id: column
                x: 28
                y: 22
                width: parent.width - 56
                spacing: Theme.space.tile

                Field {
                    id: name
                    objectName: "name"
                    next: email
                    label: Tr.text("registration.name")
                    placeholder: Tr.text("registration.name_hint")
                }
                Field {
                    id: email
                    objectName: "email"
                    next: password
                    label: Tr.text("login.email")
                    inputMethodHints: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase
                }
                Field {
                    id: password
                    objectName: "password"
                    next: repeated
                    label: Tr.text("login.password")
                    secret: true
                    inputMethodHints: Qt.ImhSensitiveData
                }
                Field {
                    id: repeated
                    objectName: "repeated"
                    label: Tr.text("registration.repeat")
                    secret: true
                    inputMethodHints: Qt.ImhSensitiveData
                    onConfirmed: scene.submit()
                }
                CheckBox { id: newsletter; width: name.width; text: Tr.text("registration.newsletter") }
                DefaultButton {
                    width: name.width
                    height: Theme.measure.big
                    kind: DefaultButton.Primary
                    text: Tr.text("registration.submit")
                    busy: Accounts.busy
                    onClicked: scene.submit()
                }
            }
        }
    ]
}
