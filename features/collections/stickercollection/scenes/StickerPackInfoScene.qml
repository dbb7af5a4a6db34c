pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// The six kinds of packs, on two pages: first what brings them, then what they promise.
PopupScene {
    id: scene

    property int page: 1
    property real spread: 0.95

    function next() {
        if (page === 1) {
            opening.start();
            page = 2;
        } else {
            closeScene();
        }
    }

    panelWidth: 960
    title: Tr.text(page === 1 ? "sticker.pack_info_title" : "sticker.pack_info_inside")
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
        id: packs
        width: parent.width
        height: 2 * 176 + 26 + 12

        Repeater {
            model: StickerLook.examplePacks()

            PackKind {
                required property int index

                width: (packs.width - 2 * 16) / 3
                height: 176
                x: index % 3 * (width + 16)
                y: 12 + Math.floor(index / 3) * (height + 26)
                scale: scene.spread
            }
        }
    }
}
