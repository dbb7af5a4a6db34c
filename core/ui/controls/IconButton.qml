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
    /// What a tap sets going: meanwhile the button is busy, and what is won flies from it.
    property Action follows
    /// A ring turns, and taps do nothing.
    property bool busy: follows !== null && follows.busy && (follows.origin === button || follows.origin === null)

    signal clicked

    look: disabled ? "disabled" : "icon"
    touch: Theme.measure.touchAlone
    solid: true
    implicitWidth: Theme.measure.close
    implicitHeight: implicitWidth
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
    Loader {
        active: button.busy
        anchors.centerIn: parent
        width: button.height * 0.56
        height: width
        z: 1
        sourceComponent: BusyRing { }
    }
    Badge {
        text: button.badge
        x: parent.width - width * 0.55
        y: -height * 0.35
    }
}
