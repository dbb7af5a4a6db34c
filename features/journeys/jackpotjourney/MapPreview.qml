import QtQuick
import Casino.JackpotJourney
import Casino.Ui

/// A chart, how hard and how rich it is, and the way onto it.
Item {
    id: preview

    readonly property var art: bundle.contents
    required property jackpotMapOffer map
    /// Before jokers are spent the button asks once more.
    property bool buying: false
    readonly property bool current: JackpotJourney.underWay && JackpotJourney.currentMap === map.slug
    readonly property color ink: AssetManager.color("jackpotjourney/palette/ink")

    function startMap() {
        if (current)
            JackpotJourney.continueJourney();
        else if (JackpotJourney.underWay)
            ScenesManager.showPopupScene("jackpotjourney/scenes/jackpotjourneynewstart", {data: map});
        else if (map.buyable && !buying)
            buying = true;
        else
            JackpotJourney.activateMap(map.slug, map.jokerPrice);
    }

    onMapChanged: buying = false

    DlcBundle { id: bundle; address: preview.map.slug ? "jackpotjourney/" + preview.map.slug : "" }
    SkinableImage {
        id: sheet
        address: "jackpotjourney/sheet"
        anchors.horizontalCenter: parent.horizontalCenter
        scale: Math.min(1, preview.width / 860)
    }
    Item {
        id: chart
        anchors.horizontalCenter: parent.horizontalCenter
        width: 860
        height: 590
        scale: sheet.scale

        Image {
            source: preview.art["map"] ?? ""
            x: 40
            y: 36
            width: 780
            height: 400
            fillMode: Image.PreserveAspectCrop
            asynchronous: true
        }
        Rectangle {
            x: 38
            y: 34
            width: 784
            height: 404
            radius: 6
            color: "transparent"
            border { width: 4; color: preview.ink }
        }
        Lettering { x: 56; y: 44; size: 50; width: Math.min(implicitWidth, 560); text: Theme.buttonText(preview.map.name) }
        Badge { kind: Badge.New; size: Theme.size.tile; x: 720; y: 24; text: preview.map.newMap ? Tr.text("jackpotjourney.new") : "" }
        Badge {
            kind: Badge.Best
            size: Theme.size.tile
            x: 820 - width
            y: 66
            text: preview.map.timeLimited ? Tr.text("jackpotjourney.time_limited") : ""
        }
        Column {
            x: 56
            y: 446
            spacing: 6

            Row {
                spacing: 12

                Label { width: 150; color: preview.ink; font.pixelSize: Theme.size.section; text: Tr.text("jackpotjourney.reward") }
                JackpotStarBar { rating: preview.map.rewardLevel }
            }
            Row {
                spacing: 12

                Label { width: 150; color: preview.ink; font.pixelSize: Theme.size.section; text: Tr.text("jackpotjourney.difficulty") }
                JackpotStarBar { rating: preview.map.difficultyLevel }
            }
            Label {
                color: preview.ink
                font.pixelSize: Theme.size.section
                text: Tr.text("jackpotjourney.runtime", {time: Format.readable(preview.map.duration, 2)})
            }
        }
        BuyButton {
            visible: preview.map.sold && !preview.current
            x: 440
            y: 456
            width: 370
            height: 78
            tier: preview.map.shopItem.mobileUsdPrice
            buysOnClick: false
            follows: JackpotJourney.starting
            onClicked: JackpotJourney.underWay ? preview.startMap() : JackpotJourney.purchaseMap(preview.map)
        }
        DefaultButton {
            visible: !preview.map.sold || preview.current
            x: 440
            y: 456
            width: 370
            height: 78
            kind: DefaultButton.Primary
            costs: preview.buying
            icon: preview.map.buyable && !preview.current ? "icons/joker" : ""
            text: preview.current ? Tr.text("jackpotjourney.mapselection_continue")
                : !preview.map.buyable ? Tr.text("jackpotjourney.mapselection_playnow")
                : preview.buying ? Tr.text("jackpotjourney.pay_jokers", {amount: preview.map.jokerPrice})
                : Tr.text("jackpotjourney.unlock_for", {amount: preview.map.jokerPrice})
            follows: JackpotJourney.starting
            onClicked: preview.startMap()
        }
    }
}
