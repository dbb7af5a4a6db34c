import QtQuick
import Casino.Stickers
import Casino.Ui

/// The last question before a wild sticker is spent.
PopupScene {
    id: scene

    readonly property stickerObject record: StickerCollection.stickerIn(parameter.sticker)

    function goBack() {
        if (StickerCollection.exchanging.busy)
            return;
        StickerScenes.open("wildstickertradescene");
        closeScene();
    }

    needs: ["sticker", "setSlug"]
    closable: false
    title: Tr.text("sticker.wild")
    buttons: [
        DefaultButton { text: Tr.text("sticker.no"); disabled: StickerCollection.exchanging.busy; onClicked: scene.goBack() },
        DefaultButton {
            kind: DefaultButton.Primary
            costs: true
            text: Tr.text("sticker.yes")
            follows: StickerCollection.exchanging
            onClicked: StickerCollection.exchangeWildSticker(scene.record, scene.parameter.setSlug)
        }
    ]

    Paragraph {
        width: parent.width
        font.pixelSize: Theme.size.tile
        text: Tr.text("sticker.exchange_question", {"sticker-name": scene.record.title})
    }
    Item {
        width: parent.width
        height: 300

        Sticker { anchors.horizontalCenter: parent.horizontalCenter; y: 26; width: 196; record: scene.record; gaps: true }
    }
    Connections {
        target: StickerCollection.exchanging
        function onSucceeded() { scene.closeScene(); }
        function onFailed() { scene.closeScene(); }
    }
}
