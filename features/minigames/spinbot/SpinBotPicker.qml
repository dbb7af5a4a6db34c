import QtQuick
import Casino.SpinBot
import Casino.Ui

/// An amount between its two steps, in a row of the settings.
Plate {
    id: picker

    required property SpinBotChoice choice
    required property string title
    property bool ofChips: true
    /// Whether the player may switch it off as a whole.
    property bool optional: false

    look: "row"
    width: parent?.width ?? 0
    height: 72

    Label {
        x: Theme.space.inner
        width: parent.width - x - 400 - (picker.optional ? 86 : 0)
        height: parent.height
        text: picker.title
        font.pixelSize: Theme.size.tile
        verticalAlignment: Text.AlignVCenter
    }
    ToggleSlider {
        visible: picker.optional
        x: parent.width - 396 - width
        anchors.verticalCenter: parent.verticalCenter
        name: picker.title
        isOn: picker.choice.isOn
        onToggled: on => picker.choice.isOn = on
    }
    Well {
        id: well
        x: parent.width - width - 6
        y: 6
        width: 370
        height: 60
        opacity: picker.choice.isOn ? 1 : 0.4

        Behavior on opacity { NumberAnimation { duration: 1000; easing.type: Easing.OutQuad } }

        StepButton {
            x: 6
            y: 4
            glyph: "minus"
            name: Tr.text("spinbot.less", {what: picker.title})
            disabled: !picker.choice.canLower
            onStepped: picker.choice.lower()
        }
        StepButton {
            x: parent.width - width - 6
            y: 4
            glyph: "plus"
            name: Tr.text("spinbot.more", {what: picker.title})
            disabled: !picker.choice.canRaise
            onStepped: picker.choice.raise()
        }
        SkinableImage { visible: picker.ofChips; x: 66; y: 14; width: 32; height: 32; address: "icons/chips" }
        Amount {
            x: picker.ofChips ? 104 : 66
            width: parent.width - x - 66
            height: parent.height
            text: picker.choice.amountText
            color: picker.ofChips ? Ink.value : Ink.main
            font.pixelSize: Theme.size.amount
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
    }
}
