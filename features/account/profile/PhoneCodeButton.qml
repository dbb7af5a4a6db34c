import QtQuick
import Casino.Profile
import Casino.Ui

/// A calling code with its flag. Whoever shows it opens the picker when it is clicked.
PickedField {
    required property countryCodeData code

    width: 128
    label: Tr.text("profile.phone_code")
    text: code.e164
    placeholder: "+"
    picture: code.flagAddress
}
