import QtQuick
import Casino.JackpotJourney
import Casino.Ui

/// One chart among the others, with what it costs.
TapPlate {
    id: button

    readonly property var art: bundle.contents
    required property jackpotMapOffer map
    property bool selected: false
    readonly property bool current: map.slug === JackpotJourney.currentMap

    width: 324
    height: 132
    Accessible.role: Accessible.Button
    Accessible.name: map.name
    Accessible.onPressAction: button.click()

    DlcBundle { id: bundle; address: "jackpotjourney/" + button.map.slug }
    StorePrice { id: price; tier: button.map.sold ? button.map.shopItem.mobileUsdPrice : 0 }
    SkinableImage { address: button.selected ? "jackpotjourney/map-selector/box-select_bg" : "jackpotjourney/map-selector/box-small_bg" }
    Image { source: button.art["thumbnail"] ?? ""; x: 14; y: 14; width: 132; height: 104; asynchronous: true }
    Headline {
        x: 158
        y: 22
        width: 152
        height: 58
        fontSizeMode: Text.Fit
        wrapMode: Text.WordWrap // a long word shrinks in one piece
        minimumPixelSize: Theme.size.least
        text: button.map.name
        color: AssetManager.color("jackpotjourney/palette/ink")
    }
    SkinableImage {
        visible: button.map.buyable && !button.map.sold && !button.current
        address: "icons/lock"
        x: 158
        y: 82
        width: 34
        height: 34
    }
    Label {
        visible: button.map.sold && !button.current
        x: 158
        y: 84
        width: 152
        color: AssetManager.color("jackpotjourney/palette/ink")
        font.pixelSize: Theme.size.section
        text: price.text
    }
    Tick { visible: button.current; x: 280; y: 88; width: 32; height: 32 }
}
