import QtQuick
import Casino.AddressForm
import Casino.Ui

/// One line of the address. Enter goes on to the next.
FormField {
    id: line

    required property int field
    property FormField next

    height: 112
    text: AddressForm.fields[field]
    accepted: !editing && text.trim() !== ""
    readOnly: AddressForm.saving.busy
    maximumLength: 100
    onEdited: AddressForm.edit(field, text)
    onConfirmed: next ? next.begin() : InputMethod.hide()
}
