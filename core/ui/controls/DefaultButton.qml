import QtQuick
import Casino.Ui

/// The one button of the client. A screen has at most one primary button: what to do next.
ButtonBase {
    id: button

    enum Kind { Primary, Price, Secondary, Danger, Done }

    property int kind: DefaultButton.Secondary
    /// With a golden ring: for the great moments.
    property bool hero: false
    /// For screen readers, when there is no text or it doesn't say enough.
    property string name: Markup.plain(text)

    signal clicked

    look: disabled ? "disabled" : hero ? "hero" : kind === DefaultButton.Primary ? "primary" : kind === DefaultButton.Price ? "price" : kind === DefaultButton.Secondary ? "secondary" : kind === DefaultButton.Danger ? "danger" : "done"
    solid: true
    implicitHeight: hero ? Theme.measure.hero : Theme.measure.button
    letterShare: hero ? 0.46 : 0.42
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: name
    Accessible.onPressAction: button.click()

    label: Text {
        text: button.letters
        textFormat: Text.PlainText
        font.family: Theme.font.display
        font.pixelSize: button.letterSize
        color: button.inkColor
        style: button.letterStyle
        styleColor: button.letterColor
        wrapMode: Text.WordWrap
        lineHeight: 0.85
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
}
