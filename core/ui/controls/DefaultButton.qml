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
    /// What a tap sets going: meanwhile the button is busy, and what is won flies from it.
    property Action follows
    /// A ring turns, and taps do nothing.
    property bool busy: acting
    readonly property bool acting: follows !== null && follows.busy && (follows.origin === button || follows.origin === null)
    /// Its text is still on the way: a ring turns in its place, and taps count.
    property bool waiting: false

    signal clicked

    look: disabled ? "disabled"
        : hero ? "hero"
        : kind === DefaultButton.Primary ? "primary"
        : kind === DefaultButton.Price ? "price"
        : kind === DefaultButton.Secondary ? "secondary"
        : kind === DefaultButton.Danger ? "danger"
        : "done"
    solid: true
    costs: kind === DefaultButton.Price
    implicitHeight: hero ? Theme.measure.hero : Theme.measure.button
    letterShare: hero ? 0.46 : 0.42
    onBusyChanged: if (!busy) renew()
    onTapped: {
        if (busy || follows?.busy)
            return;
        follows?.startsAt(button);
        clicked();
    }

    Accessible.role: Accessible.Button
    Accessible.name: name
    Accessible.onPressAction: button.click()

    label: Text {
        text: button.letters
        opacity: button.busy || button.waiting ? 0 : 1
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

    Loader {
        active: button.busy || button.waiting
        anchors.centerIn: parent
        width: button.height * 0.56
        height: width
        z: 1
        sourceComponent: BusyRing { }
    }
}
