import QtQuick
import Casino.PiggyBank
import Casino.Ui

/// A stage on the track, with its chips. In a sale they are struck through first, and count up to what they become.
TapPlate {
    id: mark

    required property int stage
    required property piggyStage contents
    property bool full: false
    property bool chosen: false
    property int multiplier: 1
    /// From 0, what there was before the sale, to 1.
    property real counted: 0
    readonly property real shown: contents.reward / multiplier * (1 + (multiplier - 1) * counted)
    readonly property bool struck: multiplier > 1 && counted === 0
    readonly property string text: Format.toChipString(Math.floor(shown), Format.Short | Format.HideDecimals)

    width: 120
    height: 104
    disabled: !full

    Accessible.role: Accessible.RadioButton
    Accessible.name: Tr.text("piggybank.stage", {stage: stage}) + ", " + contents.rewardText
    Accessible.checked: chosen
    Accessible.onPressAction: mark.click()

    Glow { anchors.centerIn: face; visible: mark.chosen; width: 180; height: 180; color: Theme.color.glowValue; opacity: 0.9 }
    SkinableImage {
        id: face

        anchors.horizontalCenter: parent.horizontalCenter
        y: 39 - height / 2
        width: mark.chosen ? 92 : 58
        height: width
        address: mark.full ? mark.chosen ? "piggybank/mark chosen" : "piggybank/mark full" : "piggybank/mark"

        Behavior on width { NumberAnimation { duration: 200; easing.type: Easing.OutBack } }
    }
    SkinableImage { visible: !mark.full; x: 74; y: 34; width: 30; height: 30; address: "icons/lock" }
    Badge {
        visible: mark.chosen
        anchors.horizontalCenter: parent.horizontalCenter
        y: 74
        kind: Badge.Best
        size: 24
        text: mark.text

        Rectangle { visible: mark.struck; anchors.centerIn: parent; width: parent.width - 20; height: 3; color: Ink.main }
    }
    Amount {
        visible: !mark.chosen
        width: parent.width
        y: 75
        text: mark.text
        font.strikeout: mark.struck
        font.pixelSize: Theme.size.title
        color: mark.full ? Ink.value : Ink.soft
        horizontalAlignment: Text.AlignHCenter
    }
    SequentialAnimation {
        running: mark.multiplier > 1

        PropertyAction { target: mark; property: "counted"; value: 0 }
        PauseAnimation { duration: 2000 }
        NumberAnimation { target: mark; property: "counted"; to: 1; duration: 3000; easing.type: Easing.OutQuad }
    }
}
