import QtQuick
import Casino.Ui

/// What the game pays back just now, in the place of its jackpots.
Plate {
    id: sign

    /// In percent; 0: not known.
    property int rtp: 0
    readonly property bool isUp: rtp >= 100

    look: "jackpot club"
    visible: rtp !== 0
    implicitWidth: row.width + height * 0.8
    implicitHeight: 56
    onRtpChanged: pulse.restart()

    Accessible.role: Accessible.StaticText
    Accessible.name: title.text + " " + value.text

    Row {
        id: row
        anchors.centerIn: parent
        spacing: Theme.space.tile

        Headline {
            id: title
            anchors.verticalCenter: parent.verticalCenter
            text: Theme.buttonText(Tr.text("livertp.sign"))
        }
        Headline {
            id: value
            anchors.verticalCenter: parent.verticalCenter
            text: sign.rtp + "%"
            color: sign.isUp ? Ink.done : Ink.main
            font.pixelSize: Theme.size.popup
        }
        Glyph {
            anchors.verticalCenter: parent.verticalCenter
            name: sign.isUp ? "up" : "down"
            color: sign.isUp ? Ink.done : Ink.quiet
            width: 26
            height: 26
        }
    }
    NumberAnimation {
        id: pulse
        target: value
        property: "scale"
        from: 1.25
        to: 1
        duration: Theme.motion.popupIn
        easing.type: Easing.OutCubic
    }
}
