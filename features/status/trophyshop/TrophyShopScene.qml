pragma ComponentBehavior: Bound

import QtQuick
import Casino.TrophyShop
import Casino.Ui

FeatureScene {
    id: scene

    readonly property real pitch: 208
    readonly property real shelfHeight: 306
    property bool asked: false
    readonly property bool stocked: asked && TrophyShop.items.state === Loading.Ready

    /// Only one card waits on its buy side.
    signal buySideWanted

    title: Tr.text("premiumshop.title")
    backdrop: "premiumshop/cabinet"
    header: Row {
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        spacing: Theme.space.group

        Wallet { width: 250; anchors.verticalCenter: parent.verticalCenter }
        WalletJoker { anchors.verticalCenter: parent.verticalCenter }
    }
    Component.onCompleted: {
        TrophyShop.beginVisit();
        asked = true;
    }

    component ShelfCard: TrophyShopItem {
        id: card

        required property int index

        x: 36 + index * scene.pitch
        source: Qt.point(shelves.contentX + (shelves.width - width) / 2 - x, (shelves.height - height) / 2 - y)
        onBuySideWanted: scene.buySideWanted()

        Connections {
            target: scene

            function onBuySideWanted() {
                card.leaveBuySide();
            }
        }
    }

    Timer {
        interval: 500
        running: scene.stocked
        onTriggered: {
            const column = TrophyShop.columnOf(String(scene.parameter.goto ?? ""));
            if (column >= 0)
                scroll.scrollTo(Qt.point(24 + (column + 0.5) * scene.pitch - shelves.width / 2, 0), null);
        }
    }
    ScrollTo { id: scroll; view: shelves; duration: 1000; easing: Easing.InOutQuad }

    SkinableImage { x: shelves.x; y: -12; address: "premiumshop/shelves" }
    LoadingView {
        anchors.fill: shelves
        loading: TrophyShop.items
        rows: false
        overArt: true
        empty {
            icon: "icons/trophy"
            title: Tr.text("premiumshop.empty")
            text: Tr.text("premiumshop.empty_text")
            action: Tr.text("div.close")
            onClicked: scene.finishVisit()
        }
    }
    Flickable {
        id: shelves
        visible: scene.stocked
        x: 252
        y: -12
        width: scene.width - x - Theme.space.edge - Stage.notch
        height: 640
        contentWidth: Math.max(upper.count, lower.count) * scene.pitch + 48 + Stage.notch
        flickableDirection: Flickable.HorizontalFlick
        clip: true

        Repeater {
            id: upper
            model: RecordModel { records: scene.stocked ? TrophyShop.upperShelf : []; key: "id" }

            ShelfCard { y: 36 }
        }
        Repeater {
            id: lower
            model: RecordModel { records: scene.stocked ? TrophyShop.lowerShelf : []; key: "id" }

            ShelfCard { y: 36 + scene.shelfHeight }
        }
    }
    SkinableImage { x: -Theme.space.edge - 100; y: -12; address: "premiumshop/niche" }
    HelpButton { y: 4; address: "premiumshop/help" }
    TrophyBalance { x: 8; y: 420; width: 212; height: 56 }
    Plate {
        visible: scene.stocked
        look: "tray"
        y: 508
        width: 224
        height: 76

        Label {
            anchors { fill: parent; margins: Theme.space.row }
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
            fontSizeMode: Text.FixedSize
            text: Tr.text(
                "premiumshop.shop_refresh",
                {
                    timeleft: (clock.days > 0 ? `${clock.days} ${Tr.text(clock.days === 1 ? "events.day" : "events.days")} ` : "")
                        + Format.clock(clock.left)
                }
            )
        }
        Countdown {
            id: countdown

            readonly property int days: Math.max(0, Math.floor((left - 1) / 86400))

            until: TrophyShop.assortmentEnd
        }
        // Above a day a countdown turns once a minute only, and here its seconds are seen.
        Countdown {
            id: clock

            /// For a second it has a whole day left, which is told as a day.
            readonly property int days: countdown.days + (left === 86400 ? 1 : 0)

            until: new Date(TrophyShop.assortmentEnd.getTime() - countdown.days * 86400000)
        }
    }
}
