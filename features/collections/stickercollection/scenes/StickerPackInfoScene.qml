pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// The six kinds of packs, on two pages: first all in one hand and what brings them, then what each promises.
PopupScene {
    id: scene

    property int page: 1
    /// From the hand to the table.
    property real spread: 0

    function next() {
        if (page === 1) {
            page = 2;
            opening.start();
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
            model: scene.spread < 1 ? StickerLook.examplePacks() : []

            PackPicture {
                required property var modelData
                required property int index
                readonly property real place: index - 2.5

                tier: modelData.kind
                width: 186
                height: 260
                x: (packs.width - width) / 2 + place * (112 + 60 * scene.spread)
                y: 54 + 7 * place * place
                rotation: 7 * place
                opacity: 1 - scene.spread
            }
        }
        Repeater {
            model: scene.page === 1 ? [] : StickerLook.examplePacks()

            PackKind {
                required property int index

                width: (packs.width - 2 * 16) / 3
                height: 176
                x: index % 3 * (width + 16)
                y: 12 + Math.floor(index / 3) * (height + 26)
                scale: 0.8 + 0.2 * scene.spread
                opacity: Math.min(1, scene.spread)
            }
        }
    }
}
