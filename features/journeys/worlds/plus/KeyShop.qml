pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// Packs of crystal keys.
PopupScene {
    id: scene

    title: Tr.text("journey-worlds.key_shop")
    panelWidth: 860
    buttons: DefaultButton {
        text: Tr.text("journey-worlds.to_plus_shop")
        onClicked: {
            scene.closeScene();
            JourneyScenes.open(JourneyScenes.PlusShop);
        }
    }
    Component.onCompleted: JourneyPlus.showOffers()

    LoadingView {
        width: parent.width
        height: 340
        loading: JourneyPlus.offers
        rows: false

        EmptyState {
            visible: JourneyPlus.keyPacks.length === 0
            anchors.centerIn: parent
            icon: "journeyworlds/key-factory/visual-crystal-keys"
            title: Tr.text("journey-worlds.no_keys")
            text: Tr.text("journey-worlds.no_keys_text")
        }
        Strip {
            anchors.fill: parent
            spacing: Theme.space.card

            Repeater {
                model: RecordModel { records: JourneyPlus.keyPacks; key: "slug" }

                Card {
                    id: pack

                    required property plusKeyShopItem record
                    required property int index
                    readonly property int heap: Math.max(0, Math.min(2, index))
                    readonly property var good: RewardHelper.of(record.goods)[0]

                    best: index === 2
                    width: 256
                    height: 330

                    Glow {
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: 10
                        width: 280
                        height: 220
                        color: AssetManager.color("journeyworlds/palette/plus")
                        opacity: 0.6
                    }
                    Repeater {
                        model: 1 + 2 * pack.heap

                        SkinableImage {
                            required property int index
                            address: "journeyworlds/key-factory/visual-crystal-keys"
                            width: 130
                            height: 130
                            x: 63 - pack.heap * 10 + (index % 2 ? -1 : 1) * Math.ceil(index / 2) * 24
                            y: 30 + Math.ceil(index / 2) * 8
                            z: 9 - index
                            rotation: (index % 2 ? -1 : 1) * Math.ceil(index / 2) * 14
                        }
                    }
                    Amount {
                        x: 12
                        y: 182
                        width: 232
                        horizontalAlignment: Text.AlignHCenter
                        font.pixelSize: 38
                        text: pack.good?.amountText ?? ""
                    }
                    Label {
                        x: 12
                        y: 226
                        width: 232
                        horizontalAlignment: Text.AlignHCenter
                        color: Ink.soft
                        text: Tr.text("journey-worlds.crystal_keys", {count: pack.good?.amountText ?? ""})
                    }
                    BuyButton {
                        x: 16
                        y: 258
                        width: 224
                        height: 58
                        tier: pack.record.mobileUsdPrice
                        itemSlug: pack.record.slug
                    }
                }
            }
        }
    }
}
