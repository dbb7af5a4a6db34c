import QtQuick
import Casino.TreasureQuest
import Casino.Ui

/// How many throws there are, and the button that takes one.
Panel {
    id: panel

    property bool asking: false
    readonly property bool over: TreasureQuest.data.over

    signal rolled

    width: 256
    height: 160

    Label {
        visible: panel.over
        anchors { fill: parent; margins: 16; topMargin: 36 }
        text: Tr.text("treasurequest.over")
        font.pixelSize: 22
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
    Well {
        visible: !panel.over
        x: 16
        y: 14
        width: 224
        height: 50

        Headline {
            x: 42
            width: 124
            height: 50
            text: Tr.text("treasurequest.extra_dice", {amount: TreasureQuest.data.amountThrows})
            font.pixelSize: 22
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
        IconButton {
            x: 174
            y: 2
            width: 46
            height: 46
            touch: 50
            glyph: "plus"
            name: Tr.text("treasurequest.get_throw")
            onClicked: TreasureQuest.openBuyDiceLayer()
        }
    }
    DefaultButton {
        visible: !panel.over
        x: 16
        y: 76
        width: 224
        height: 68
        kind: DefaultButton.Primary
        text: Tr.text("treasurequest.roll")
        busy: panel.asking
        onClicked: panel.rolled()
    }
    SkinableImage { x: -14; y: -46; width: 78; height: 96; address: "treasurequest/small cup" }
    DieFace { x: 82; y: -56; width: 60; height: 60; value: 5; rotation: -14 }
    DieFace { x: 140; y: -58; width: 60; height: 60; rotation: 14 }
}
