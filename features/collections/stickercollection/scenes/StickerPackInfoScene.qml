pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// The six kinds of packs, on two pages: first in a heap, then side by side.
PopupScene {
    id: scene

    property int page: 1
    property real spread: 0

    function next() {
        if (page === 1) {
            opening.start();
            page = 2;
        } else {
            closeScene();
        }
    }

    panelWidth: 1040
    title: Tr.text("sticker.pack_info_title")
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text(scene.page === 1 ? "sticker.next" : "sticker.got_it")
        onClicked: scene.next()
    }

    NumberAnimation { id: opening; target: scene; property: "spread"; to: 1; duration: 500; easing.type: Easing.OutBack }
    Paragraph {
        width: parent.width
        font.pixelSize: Theme.size.tile
        text: Tr.text(scene.page === 1 ? "sticker.pack_info_text" : "sticker.pack_info_more")
    }
    Item {
        id: heap
        width: parent.width
        height: 290

        Repeater {
            model: StickerCollection.examplePacks()

            RewardPicture {
                required property var modelData
                required property int index
                readonly property real place: index - 2.5

                width: 160
                height: 240
                x: heap.width / 2 - 80 + place * (126 + 36 * scene.spread)
                y: 24 + 5 * place * place * (1 - scene.spread)
                rotation: place * 5 * (1 - scene.spread)
                enabled: scene.page === 2
                roomy: true
                reward: modelData
            }
        }
    }
}
