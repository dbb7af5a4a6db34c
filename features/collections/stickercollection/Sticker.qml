import QtQuick
import Casino.Stickers
import Casino.Ui

/// One sticker: its face, its back, or the gap that it leaves. It is drawn for a width of 190.
Item {
    id: sticker

    property stickerObject record
    /// NEW, and how many more of it there are.
    property bool badges: false
    /// One that the player doesn't have leaves a gap.
    property bool gaps: false
    /// Degrees about its upright axis. Its back is seen from 90 on.
    property real turn: 0
    readonly property bool missing: gaps && !record.isCollected
    readonly property bool faceUp: Math.cos(turn * Math.PI / 180) >= 0
    readonly property string kind: record.isExchangeable ? "white" : "gold"

    implicitWidth: 190
    implicitHeight: width * 262 / 190

    Item {
        width: 190
        height: 262
        scale: sticker.width / 190
        transformOrigin: Item.TopLeft

        Item {
            id: body
            width: 190
            height: 262
            transform: Rotation { origin.x: 95; origin.y: 131; axis { x: 0; y: 1; z: 0 } angle: sticker.turn }

            SkinableImage {
                visible: !sticker.faceUp
                x: -14
                y: -12
                address: visible ? "stickercollection/graphics/sticker/backside-" + sticker.kind : ""
            }
            Item {
                visible: sticker.faceUp
                width: 190
                height: 262

                SkinableImage {
                    x: sticker.missing ? 0 : -14
                    y: sticker.missing ? 0 : -12
                    address: sticker.missing ? "stickercollection/graphics/common/sticker-uncollected-" + sticker.kind
                        : sticker.record.isExchangeable
                        ? StickerLook.art("stickercollection/content/collections/" + StickerCollection.season + "/frame")
                        : "stickercollection/graphics/sticker/frame-gold"
                }
                SkinableImage {
                    visible: !sticker.missing
                    x: 9
                    y: 9
                    address: sticker.missing ? ""
                        : sticker.record.isLegendary ? "stickercollection/graphics/sticker/foil"
                        : StickerLook.art(sticker.record.backgroundAddress)

                    SkinableImage {
                        id: shine
                        address: sticker.record.isLegendary && !sticker.missing ? "stickercollection/graphics/sticker/shine" : ""

                        SequentialAnimation on opacity {
                            running: shine.address !== "" && sticker.visible && sticker.badges
                            loops: Animation.Infinite
                            OpacityAnimator { from: 0.25; to: 1; duration: 900; easing.type: Easing.InOutSine }
                            OpacityAnimator { from: 1; to: 0.25; duration: 900; easing.type: Easing.InOutSine }
                        }
                    }
                }
                SkinableImage {
                    x: sticker.missing ? 30 : 20
                    y: sticker.missing ? 46 : 42
                    width: sticker.missing ? 130 : 150
                    height: width
                    address: StickerLook.art(sticker.record.symbolAddress)
                    shape: sticker.missing
                        ? AssetManager.palette("stickercollection")[sticker.record.isExchangeable ? "missing" : "missingGold"]
                        : "transparent"
                }
                SkinableImage {
                    visible: !sticker.missing
                    x: -10
                    y: 196
                    address: sticker.missing ? "" : StickerLook.styleArt(sticker.record.setStyle, "ribbon")
                }
                Caption {
                    x: 10
                    y: 200
                    width: 170
                    height: 36
                    text: sticker.record.title
                    elides: implicitWidth > 1.5 * width // a little too long: it shrinks
                    size: 23
                    family: sticker.missing ? Theme.font.text : Theme.font.display
                    color: AssetManager.palette("stickercollection")[sticker.missing ? "soft" : "main"]
                }
            }
        }
        SkinableImage {
            visible: sticker.faceUp
            x: -10
            y: -22
            address: sticker.record.stars > 0
                ? `stickercollection/graphics/sticker/stars/stars-${sticker.record.stars}${sticker.missing ? "-grey" : ""}`
                : ""
        }
        Badge {
            visible: sticker.faceUp && sticker.badges && sticker.record.isNew
            x: -14
            y: 40
            kind: Badge.New
            size: 18
            text: Theme.buttonText(Tr.text("sticker.new"))
        }
        Badge {
            visible: sticker.faceUp && sticker.badges && sticker.record.duplicates > 0
            x: 200 - width
            y: 30
            kind: Badge.Best
            size: 20
            text: "+" + sticker.record.duplicates
        }
    }
}
