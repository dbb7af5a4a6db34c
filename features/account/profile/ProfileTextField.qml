import QtQuick
import Casino.Profile
import Casino.Ui

/// A field that is saved when the player leaves it. While they type, nothing else changes its text.
FormField {
    id: input

    required property ProfileField field
    /// What it shows, and what saves it, where that isn't the field's whole value.
    property string shown: field.value
    property var save: text => Profile.personal.save(input.field, text)
    property bool isDirty: false

    function finish() {
        if (isDirty) {
            isDirty = false;
            save(text);
        }
        text = shown;
    }

    width: parent.width
    height: 108
    maximumLength: 120
    accepted: field.state === ProfileField.Saved && !isDirty
    error: isDirty ? "" : field.reason
    onShownChanged: if (!isDirty) text = shown
    onEdited: {
        isDirty = true;
        field.rest();
    }
    onEditingChanged: if (!editing) finish()
    onConfirmed: {
        finish();
        InputMethod.hide();
    }
    Component.onCompleted: text = shown
}
