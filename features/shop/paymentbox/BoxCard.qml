pragma ComponentBehavior: Bound

import QtQuick
import Casino.PaymentBox
import Casino.Ui

/// A box on its pedestal. Its other side tells what is in it.
Item {
    id: card

    required property boxData record
    required property int index
    property bool told: false

    signal turned(told: bool)

    width: 300
    height: 470
    opacity: 0

    ParallelAnimation {
        running: true

        SequentialAnimation {
            PauseAnimation { duration: 100 * Math.max(0, Math.min(card.index, 5)) }
            ParallelAnimation {
                NumberAnimation { target: card; property: "opacity"; to: 1; duration: 600; easing.type: Easing.OutQuad }
                NumberAnimation { target: content; property: "scale"; from: 1.1; to: 1; duration: 600; easing.type: Easing.OutQuad }
                NumberAnimation { target: content; property: "y"; from: -40; to: 0; duration: 600; easing.type: Easing.OutBack }
            }
        }
    }
    Plate {
        id: content

        look: "on art"
        width: parent.width
        height: parent.height

        SkinableImage { x: -50; y: -36; opacity: card.record.locked ? 0.3 : 1; address: "paymentbox/light" }
        Glow {
            visible: card.record.collectable
            anchors.horizontalCenter: parent.horizontalCenter
            y: -10
            width: 380
            height: 380
            color: Theme.color.glowValue
        }
        SkinableImage { y: 260; address: card.record.locked ? "paymentbox/pedestal locked" : "paymentbox/pedestal" }
        SkinableImage {
            id: chest

            anchors.horizontalCenter: parent.horizontalCenter
            y: 18
            width: 270
            height: 290
            address: (card.record.locked ? "paymentbox/locked " : "paymentbox/box ") + card.record.look
        }
        Headline {
            x: 20
            y: 322
            width: 200
            text: card.record.name
            color: card.record.locked ? Ink.soft : Ink.main
            horizontalAlignment: Text.AlignHCenter
        }
        IconButton {
            x: 236
            y: 312
            width: 46
            height: 46
            glyph: "help"
            name: Tr.text("paymentbox.what_is_in") + " " + card.record.name
            onClicked: card.turned(true)
        }
        DefaultButton {
            x: 40
            y: 374
            width: 220
            height: 64
            visible: card.record.collectable
            kind: DefaultButton.Primary
            text: Tr.text("paymentbox.open")
            onClicked: PaymentBox.showOpenPaymentBoxLayer(card.record)
        }
        Rectangle {
            x: 32
            y: 376
            width: 236
            height: 30
            radius: 15
            visible: card.record.filling
            color: "#40FFFFFF"
        }
        ProgressBar {
            x: 34
            y: 378
            width: 232
            height: 26
            kind: ProgressBar.Value
            visible: card.record.filling
            progress: card.record.progress / 100
        }
        Amount {
            x: 34
            y: 408
            width: 232
            visible: card.record.filling
            text: card.record.progress + "%"
            horizontalAlignment: Text.AlignHCenter
        }
        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 372
            width: 66
            height: 66
            visible: card.record.locked
            address: "icons/lock"
        }
    }
    Panel {
        anchors { fill: parent; margins: 6; topMargin: 30 }
        visible: opacity > 0
        enabled: card.told
        opacity: card.told ? 1 : 0

        Accessible.role: Accessible.Grouping
        Accessible.name: card.record.name

        Behavior on opacity { NumberAnimation { duration: 300 } }
        TapArea {}
        Headline { x: 18; y: 22; width: parent.width - 90; text: card.record.name }
        Flickable {
            id: list

            x: 18
            y: 84
            width: parent.width - 2 * x
            height: parent.height - y - 14
            contentHeight: lines.height
            interactive: contentHeight > height
            clip: interactive
            boundsBehavior: Flickable.StopAtBounds

            TapArea {}
            ScrollMark { list: list }
            Column {
                id: lines

                width: list.width - (list.interactive ? 12 : 0)
                spacing: Theme.space.row

                Repeater {
                    model: card.told ? card.record.lines : []

                    Well {
                        id: line

                        required property string modelData

                        width: parent?.width ?? 0
                        height: 52

                        Label { x: 14; width: parent.width - 2 * x; anchors.verticalCenter: parent.verticalCenter; text: line.modelData }
                    }
                }
            }
        }
        CloseButton { x: parent.width - width - 12; y: 12; onClicked: card.turned(false) }
    }
}
