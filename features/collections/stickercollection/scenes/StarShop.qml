pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// Three treasure boxes on a shelf, for stars.
FeatureScene {
    id: shop

    /// A pack that opens above the shelf may bring those that a box still asks for.
    readonly property int stars: StickerCollection.collection.stars

    title: Tr.text("sticker.star_shop")
    backdrop: `stickercollection/content/collections/${StickerCollection.season}/backdrop`
    needed: 1020
    help: "stickercollection/scenes/helpscene"
    header: StarWallet { anchors.right: parent.right; y: 15 }
    world: [
        SkinableImage { x: 140; y: 500; address: "stickercollection/shelf" },
        Plate {
            look: "pill"
            x: (1280 - width) / 2
            y: 92
            width: words.implicitWidth + 48
            height: 44

            Label { id: words; anchors.centerIn: parent; font.pixelSize: Theme.size.tile; text: Tr.text("sticker.star_shop_text") }
        },
        LoadingView {
            x: 140
            y: 140
            width: 1000
            height: 560
            loading: StickerCollection.shopping
            rows: false
            overArt: true
            empty {
                icon: "stickercollection/graphics/star-shop/star-box-1"
                title: Tr.text("sticker.no_vaults")
                text: Tr.text("sticker.no_vaults_text")
            }

            Strip {
                anchors.fill: parent

                Repeater {
                    model: RecordModel { records: StickerCollection.vaults; key: "id" }

                    Vault { }
                }
            }
        }
    ]
    onStarsChanged: StickerCollection.showVaults()
    Component.onCompleted: StickerCollection.showVaults()
}
