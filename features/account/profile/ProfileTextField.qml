import QtQuick
import Casino.Profile
import Casino.Ui

/// A field that is saved when the player leaves it. While they type, nothing else changes its text.
FormField {
    required property ProfileField field
    /// Else whoever hears finished() does.
    property bool savesItself: true
    property string shown: field.value
    property bool isDirty: false

    signal finished(string text)

    function finish() {
        if (isDirty) {
            isDirty = false;
            savesItself ? Profile.personal.save(field, text) : finished(text);
        }
        text = shown;
    }

    width: parent.width
    height: Math.max(108, implicitHeight + 6)
    maximumLength: 120
    accepted: field.state === ProfileField.Saved && !isDirty
    error: isDirty ? "" : field.reason
    onShownChanged: if (!isDirty) text = shown
    onEdited: {
        isDirty = true;
        field.rest();
    }
    onEditingChanged: {
        if (!editing)
            finish();
        else if (text.trim() === "")
            text = "";
    }
    onConfirmed: {
        finish();
        InputMethod.hide();
    }
    Component.onCompleted: text = shown
}
