import QtQuick
import Casino.Loyalty
import Casino.Ui

/// One thing that the player's gem brings.
Card {
    id: benefit

    required property loyaltyBenefit record
    /// From 0, in full colour, to 1.
    property alias greyAmount: picture.greyAmount
    readonly property string value: record.percent || Tr.text(record.granted ? "loyalty.has" : "loyalty.hasnt")

    function colorize() {
        picture.fadeFromGrey(1000);
    }

    implicitWidth: 188
    implicitHeight: 200

    Accessible.role: Accessible.StaticText
    Accessible.name: `${Tr.text("loyalty." + record.type)}: ${value}`

    GreyEffect {
        id: picture
        anchors.horizontalCenter: parent.horizontalCenter
        y: benefit.height * 0.05
        width: benefit.height * 0.46
        height: width
        address: "loyalty/ico_status_" + benefit.record.type
    }
    Amount {
        visible: benefit.record.percent !== ""
        x: 8
        y: benefit.height * 0.52
        width: parent.width - 16
        text: benefit.record.percent
        font.pixelSize: benefit.height * 0.16
        horizontalAlignment: Text.AlignHCenter
    }
    Tick {
        visible: benefit.record.percent === "" && benefit.record.granted
        anchors.horizontalCenter: parent.horizontalCenter
        y: benefit.height * 0.54
        width: benefit.height * 0.16
        height: width
    }
    Caption {
        visible: benefit.record.percent === "" && !benefit.record.granted
        x: 8
        y: benefit.height * 0.52
        width: parent.width - 16
        height: benefit.height * 0.2
        text: "–"
        color: Ink.quiet
        size: benefit.height * 0.16
    }
    Label {
        x: 8
        y: benefit.height * 0.73
        width: parent.width - 16
        height: benefit.height * 0.24 // two lines, and a rim below them
        text: Tr.text("loyalty." + benefit.record.type)
        color: Ink.soft
        font.pixelSize: Math.max(14, benefit.height * 0.08)
        horizontalAlignment: Text.AlignHCenter
    }
}
