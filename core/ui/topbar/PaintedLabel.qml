import QtQuick
import Casino.Ui

/// Stands in for the one-line label of a button in the lobby, where Text would cost draw batches.
Caption {
    required property DefaultButton button

    x: button.label.x + (button.label.width - width) / 2
    y: button.label.y + (button.label.height - height) / 2
    width: Math.min(implicitWidth, button.label.width)
    opacity: button.label.opacity
    text: button.letters
    color: button.inkColor
    family: Theme.font.display
    size: button.letterSize
    Component.onCompleted: button.label.visible = false
}
