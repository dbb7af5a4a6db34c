import QtQuick
import Casino.Profile
import Casino.Ui

/// Name, address, phone number, birthday and gender.
FormPage {
    id: view

    readonly property PersonalData personal: Profile.personal

    component Line: ProfileTextField {
        required property string name

        label: Tr.text("profile." + name)
        field: Profile.personal.field(name)
    }

    picture: "profile/card"
    title: Tr.text("profile.personal_title")
    line: Tr.text("profile.personal_line")
    leftFields: [
        Line { name: "forename" },
        Line { name: "lastname" },
        PickedField {
            readonly property ProfileField field: view.personal.field("birthday")
            width: parent.width
            label: Tr.text("profile.birthday")
            text: field.value
            picture: "profile/cake"
            accepted: field.state === ProfileField.Saved
            error: field.reason
            onClicked: view.personal.pickBirthday()
        },
        PickedField {
            readonly property ProfileField field: view.personal.field("gender")
            width: parent.width
            label: Tr.text("profile.gender")
            text: field.value ? Tr.text(`profile.gender_${field.value === "na" ? "diverse" : field.value}_option`) : ""
            placeholder: Tr.text("profile.choose")
            picture: "profile/gender/" + (field.value || "na")
            onClicked: view.personal.pickGender()
        },
        Row {
            spacing: Theme.space.row

            PhoneCodeButton { code: view.personal.phoneCode; used: phone.text !== ""; onClicked: view.personal.pickPhoneCode() }
            Line {
                id: phone
                name: "phone"
                width: 234
                shown: view.personal.phoneNumber
                savesItself: false
                onFinished: number => view.personal.savePhoneNumber(number)
                inputMethodHints: Qt.ImhDigitsOnly
                validator: RegularExpressionValidator { regularExpression: /[0-9]{0,20}/ }
            }
        }
    ]
    rightFields: [
        Line { name: "address" },
        Line { name: "zip" },
        Line { name: "city" },
        Line { name: "state" },
        Line { name: "country" }
    ]
}
