pragma ComponentBehavior: Bound

import QtQuick
import Casino.PaymentBox
import Casino.Ui

/// The boxes on their stage: three at first, and all of them in a grid.
FeatureScene {
    id: scene

    readonly property var boxes: PaymentBox.data.boxes
    property bool showsAll: false
    /// The keys of those that tell what is in them, the last one opened at the end.
    property var told: []

    function turn(key: string, tells: bool) {
        told = told.filter(other => other !== key).concat(tells ? [key] : []);
    }

    title: Tr.text("paymentbox.title")
    backdrop: "paymentbox/stage"
    draped: true
    needed: showsAll ? 1040 : boxes.length > 3 ? 1200 : 960
    help: "paymentbox/scenes/infolayer"
    onBoxesChanged: told = told.filter(key => Array.from(boxes).some(box => box.key === key))
    Component.onCompleted: PaymentBox.load()
    header: Plate {
        look: "pill"
        visible: scene.showsAll
        anchors.centerIn: parent
        width: count.implicitWidth + 48
        height: Theme.measure.small

        Headline {
            id: count
            anchors.centerIn: parent
            text: Tr.text(scene.boxes.length > 1 ? "paymentbox.chests" : "paymentbox.chest", {amount: scene.boxes.length})
        }
    }
    world: [
        Item {
            // The back key turns them back before it leaves the scene.
            focus: scene.told.length > 0
            Keys.onEscapePressed: scene.told = scene.told.slice(0, -1)
            Keys.onBackPressed: scene.told = scene.told.slice(0, -1)
        },
        Row {
            visible: !scene.showsAll
            anchors.horizontalCenter: parent.horizontalCenter
            y: 120
            spacing: 22

            Swipe {
                enabled: scene.boxes.length > 3
                onSwiped: step => scene.showsAll = step > 0
            }
            Repeater {
                model: RecordModel { records: Array.from(scene.boxes).slice(0, 3); key: "key" }

                BoxCard { told: scene.told.includes(record.key); onTurned: told => scene.turn(record.key, told) }
            }
        },
        IconButton {
            visible: !scene.showsAll && scene.boxes.length > 3
            x: 1164
            y: 320
            width: 64
            height: 64
            glyph: "next"
            name: Tr.text("paymentbox.all")
            onClicked: scene.showsAll = true
        },
        Item {
            visible: scene.showsAll
            x: 140
            y: 88
            width: 1000
            height: 530

            GridView {
                id: grid

                topMargin: 32
                width: parent.width
                height: parent.height
                clip: true
                cellWidth: width / 3
                cellHeight: 540
                model: scene.showsAll ? all : 0
                delegate: Item {
                    id: cell

                    required property boxData record
                    required property int index

                    width: grid.cellWidth
                    height: 480

                    BoxCard {
                        anchors.horizontalCenter: parent.horizontalCenter
                        record: cell.record
                        index: cell.index
                        told: scene.told.includes(record.key)
                        onTurned: told => scene.turn(record.key, told)
                    }
                }

                RecordModel { id: all; records: scene.boxes; key: "key" }
                ScrollMark { list: grid }
            }
        },
        Item {
            visible: scene.boxes.length === 0 && PaymentBox.loading.state === Loading.Ready
            width: 1280
            height: 620

            SkinableImage { x: 290; y: 84; width: 700; height: 500; address: "paymentbox/light" }
            SkinableImage { x: 290; y: 386; address: "paymentbox/podium" }
            SkinableImage { x: 500; y: 138; width: 280; height: 300; address: "paymentbox/locked 4" }
            Plate {
                look: "on art"
                x: 400
                y: 480
                width: 480
                height: 100

                Headline {
                    width: parent.width
                    text: Tr.text("paymentbox.none")
                    font.pixelSize: Theme.size.amount
                    horizontalAlignment: Text.AlignHCenter
                }
                Label {
                    y: 44
                    width: parent.width
                    text: Tr.text("paymentbox.none_text")
                    font.pixelSize: Theme.size.tile
                    horizontalAlignment: Text.AlignHCenter
                }
            }
        },
        Plate {
            visible: PlayerLinks.canBuy
            look: "tray"
            x: 310
            y: 624
            width: 660
            height: 76

            Label {
                x: 26
                width: 392
                anchors.verticalCenter: parent.verticalCenter
                text: Tr.text("paymentbox.every_purchase")
                font.pixelSize: Theme.size.tile
            }
            DefaultButton {
                x: 432
                y: 10
                width: 214
                height: 56
                kind: DefaultButton.Price
                costs: false
                icon: "icons/shop"
                text: Tr.text("paymentbox.shop")
                onClicked: PaymentBox.openShop()
            }
        }
    ]

    LoadingView {
        visible: scene.boxes.length === 0 // the start has brought them
        anchors.fill: parent
        loading: PaymentBox.loading
        rows: false
        overArt: true
    }
}
