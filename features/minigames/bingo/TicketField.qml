import QtQuick
import Casino.Bingo
import Casino.Ui

/// A number of the ticket. A hit is struck by lightning, and on a full line it shows its letter.
TapPlate {
    id: field

    required property bingoField record
    /// All balls are drawn.
    property bool over: false
    property string letter
    readonly property bool lined: record.letter >= 0
    readonly property bool missed: record.drawn && !record.hit && (over || !record.onRail)
    property bool seen: false

    signal clicked
    signal struck

    width: 96
    height: 96
    touch: 0
    look: ""
    interactable: !record.hit
    onTapped: clicked()
    Component.onCompleted: {
        flash.opacity = 0;
        seen = true;
    }

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text(
        record.hit ? "blitzbingo.field_hit" : missed ? "blitzbingo.field_missed" : "blitzbingo.field",
        {number: record.number}
    )
    Accessible.onPressAction: field.click()

    readonly property bool hit: record.hit
    onHitChanged: {
        if (hit && seen) {
            strike.restart();
            struck();
        }
    }
    onLinedChanged: if (lined) letters.restart()

    SkinableImage {
        width: 96
        height: 96
        address: "blitzbingo/field " + (shown.visible ? "line" : field.hit ? "hit" : field.missed ? "missed" : "open")
        scale: field.pressed ? 0.95 : 1
    }
    Caption {
        visible: !shown.visible
        x: field.hit ? 4 : 0
        y: field.hit ? 6 : 0
        width: field.hit ? 34 : 96
        height: field.hit ? 24 : 91
        text: field.record.number
        size: field.hit ? 20 : 48
        color: AssetManager.palette("blitzbingo")[field.hit ? "light" : field.missed ? "missed" : "number"]
    }
    Lettering {
        id: shown
        visible: false
        anchors.centerIn: parent
        anchors.verticalCenterOffset: -4
        look: "moon"
        size: 80
        text: field.letter
    }
    SkinableImage {
        id: flash
        x: -32
        y: -142
        z: 2
        address: "blitzbingo/strike"
        opacity: 0
    }
    Glow {
        id: light
        anchors.centerIn: parent
        width: 190
        height: 190
        color: AssetManager.color("blitzbingo/palette/spark")
        opacity: 0
    }
    SequentialAnimation {
        id: strike
        PropertyAction { target: flash; property: "opacity"; value: 1 }
        PropertyAction { target: light; property: "opacity"; value: 0.9 }
        PauseAnimation { duration: 100 }
        ParallelAnimation {
            NumberAnimation { target: flash; property: "opacity"; to: 0; duration: 500; easing.type: Easing.OutQuart }
            NumberAnimation { target: light; property: "opacity"; to: 0; duration: 1000; easing.type: Easing.OutQuart }
        }
    }
    SequentialAnimation {
        id: letters
        PauseAnimation { duration: Math.max(0, field.record.letter) * 120 }
        PropertyAction { target: shown; property: "visible"; value: true }
        PropertyAction { target: light; property: "opacity"; value: 1 }
        ParallelAnimation {
            NumberAnimation { target: shown; property: "scale"; from: 2.1; to: 1; duration: 500; easing.type: Easing.OutElastic }
            NumberAnimation { target: light; property: "opacity"; to: 0; duration: 1500; easing.type: Easing.OutQuart }
        }
    }
}
