pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// Slides up with all stickers that the player has got, the newest first.
Item {
    id: drawer

    readonly property var colors: AssetManager.palette("stickercollection")

    property real out: 0
    readonly property bool isOpen: slide.to === 1

    function open() {
        StickerCollection.showHistory();
        slide.to = 1;
        slide.restart();
    }
    function close() {
        slide.to = 0;
        slide.restart();
    }

    anchors {
        fill: parent
        leftMargin: -Theme.space.edge - Stage.notch
        rightMargin: -Theme.space.edge - Stage.notch
        topMargin: -92
        bottomMargin: -Theme.space.edge
    }
    visible: out > 0
    z: 5

    NumberAnimation {
        id: slide
        target: drawer
        property: "out"
        to: 0
        duration: 500
        easing.type: drawer.isOpen ? Easing.OutBack : Easing.InBack
        easing.overshoot: 0.8
    }
    Rectangle {
        anchors.fill: parent
        color: Theme.color.cover
        opacity: Math.min(1, drawer.out) * 0.7

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("sticker.close_history")
        Accessible.onPressAction: drawer.close()

        TapArea { onTapped: drawer.close() }
    }
    SkinableImage {
        x: (parent.width - width) / 2
        y: parent.height - (height - 20) * drawer.out
        width: Math.min(1012, parent.width - 24)
        height: 346
        address: `stickercollection/content/collections/${StickerCollection.season}/drawer`

        Accessible.role: Accessible.Pane
        Accessible.name: Tr.text("sticker.your_history")

        TapArea {}
        Headline { x: 34; y: 18; width: parent.width - 140; text: Tr.text("sticker.history"); color: drawer.colors.main }
        CloseButton { x: parent.width - width - 26; y: 14; name: Tr.text("sticker.close_history"); onClicked: drawer.close() }
        LoadingView {
            x: 28
            y: 76
            width: parent.width - 2 * x
            height: 236
            loading: StickerCollection.remembering
            rows: false
            empty {
                icon: "stickercollection/graphics/common/history"
                title: Tr.text("sticker.history_empty")
                text: Tr.text("sticker.history_empty_text")
            }

            ListView {
                id: list
                anchors.fill: parent
                orientation: ListView.Horizontal
                spacing: 18
                clip: true
                cacheBuffer: 400
                reuseItems: true
                boundsBehavior: Flickable.StopAtBounds
                model: RecordModel { records: StickerCollection.history; key: "slug" }
                delegate: Item {
                    id: entry

                    required property stickerHistoryObject record

                    width: 138
                    height: list.height

                    Sticker { x: 8; y: 22; width: 124; record: entry.record.sticker; badges: true }
                    SkinableImage { x: 50; y: 190; width: 40; height: 40; address: entry.record.sign }
                }
            }
        }
    }
}
