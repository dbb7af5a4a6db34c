import QtQuick
import Casino.Profile
import Casino.Ui

/// A calling code with its flag. Whoever shows it opens the picker when it is clicked.
PickedField {
    required property countryCodeData code
    /// A number stands behind it.
    property bool used: false
    readonly property bool suggested: code.isGuess && !used

    width: 128
    label: Tr.text("profile.phone_code")
    text: suggested ? "" : code.e164
    placeholder: code.e164 || "+"
    picture: code.flagAddress
}
