pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// All sets with gaps. The player chooses one sticker; another tap lets it go again.
FeatureScene {
    id: scene

    property stickerObject chosen
    property string chosenSet

    function choose(sticker: stickerObject, set: string) {
        const again = chosenSet === set && chosen.slug === sticker.slug;
        chosenSet = again ? "" : set;
        chosen = sticker;
    }

    title: Tr.text("sticker.choose")
    backdrop: `stickercollection/content/collections/${StickerCollection.season}/backdrop`
    Component.onCompleted: StickerCollection.showWildSets()

    LoadingView {
        anchors.fill: parent
        loading: StickerCollection.choosing
        rows: false
        overArt: true
        empty { icon: "rewards/wild-sticker"; title: Tr.text("sticker.nothing_missing"); text: Tr.text("sticker.nothing_missing_text") }

        ListView {
            id: list
            anchors.fill: parent
            clip: true
            spacing: 22
            cacheBuffer: 600
            boundsBehavior: Flickable.StopAtBounds
            bottomMargin: 110
            model: RecordModel { records: StickerCollection.wildSets; key: "setSlug" }
            delegate: WildSet {
                width: list.width
                enlarged: list.count === 1 ? 1.6 : 1
                chosen: scene.chosenSet === record.setSlug ? scene.chosen.slug : ""
                free: scene.chosenSet === ""
                onPicked: sticker => scene.choose(sticker, record.setSlug)
            }
        }
    }
    DefaultButton {
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - height - 8
        width: Math.max(360, implicitWidth)
        hero: true
        hidden: scene.chosenSet === ""
        text: Tr.text("sticker.exchange")
        onClicked: {
            StickerScenes.open("wildstickerconfirmscene", {sticker: scene.chosen, setSlug: scene.chosenSet});
            scene.closeScene();
        }
    }
}
