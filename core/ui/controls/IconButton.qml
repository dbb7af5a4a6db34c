import QtQuick
import Casino.Ui

/// A small square button with a picture or a glyph. It needs a name for those who can't see it.
TapPlate {
    id: button

    /// Address of a picture, or the name of a glyph.
    property string icon
    property string glyph
    /// What there is to see behind it, such as the number of messages.
    property string badge
    required property string name

    signal clicked

    look: disabled ? "disabled" : "icon"
    touch: Theme.measure.touchAlone
    solid: true
    implicitWidth: Theme.measure.close
    implicitHeight: implicitWidth
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: name
    Accessible.onPressAction: button.click()

    SkinableImage {
        address: button.icon
        grey: button.disabled
        anchors.centerIn: parent
        width: parent.width * 0.62
        height: width
    }
    Glyph {
        name: button.glyph
        color: Ink.main
        anchors.centerIn: parent
        width: parent.width * 0.44
        height: width
    }
    Badge {
        text: button.badge
        x: parent.width - width * 0.55
        y: -height * 0.35
    }
}
