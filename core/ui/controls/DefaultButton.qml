import QtQuick
import Casino.Ui

/// The one button of the client. A screen has at most one primary button: what to do next.
TapPlate {
    id: button

    enum Kind { Primary, Price, Secondary, Danger, Done }

    property int kind: DefaultButton.Secondary
    property string text
    /// Address of a picture before the text.
    property string icon
    /// With a golden ring: for the great moments.
    property bool hero: false
    property bool disabled: false
    /// The name for screen readers, when there is no text or it doesn't say enough.
    property string name: text

    signal clicked

    look: disabled ? "disabled" : hero ? "hero" : ["primary", "price", "secondary", "danger", "done"][kind]
    interactable: !disabled
    implicitWidth: Math.max(120, label.x + label.implicitWidth + height * 0.45)
    implicitHeight: hero ? Theme.measure.hero : Theme.measure.button
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: name
    Accessible.onPressAction: button.tapped()

    SkinableImage {
        id: picture
        address: button.icon
        width: button.icon ? button.height * 0.6 : 0
        height: width
        x: (button.width - width - (button.text ? gap + label.paintedWidth : 0)) / 2
        y: (button.height - height) / 2 + button.middle
        opacity: button.disabled ? 0.5 : 1

        readonly property real gap: button.height * 0.14
    }
    Headline {
        id: label
        text: Theme.buttonText(button.text)
        font.pixelSize: Math.round(button.height * (button.hero ? 0.46 : 0.42))
        x: button.icon ? picture.width + picture.gap + button.height * 0.3 : button.height * 0.25
        y: button.middle
        width: button.width - x - button.height * 0.25
        height: button.height
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        lineHeight: 0.85
        style: button.letterStyle
        styleColor: button.letterColor
    }

    /// The middle of the face, which stands on a lip and sinks when it is pressed.
    readonly property real middle: height * (Theme.font.baseline + (pressed ? 0.03 : -0.03))
}
