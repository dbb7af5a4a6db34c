pragma ComponentBehavior: Bound

import QtQuick
import Casino.Framework
import Casino.Shop
import Casino.Ui

/// The shop: its menu and the balances above, one strip of cards, and the payment bar below. On a narrow screen the menu
/// has a row of its own.
OverlayScene {
    id: scene

    readonly property bool narrow: width < 1200
    readonly property bool hasFoot: Shop.paymentBar.enabled || video.visible || Shop.news.length > 0
    readonly property real edge: Theme.space.edge + Stage.notch
    /// What the menu takes from the strip.
    readonly property real belt: narrow ? Theme.measure.close + Theme.space.card : 0

    whereabouts: ({goto: visit.section})
    title: Tr.text("topbar.shop")
    LoadGate.timeLimit: 80 // the cards fade in anyway
    onClosing: visit.end()
    header: [
        ShopMenu {
            visible: !scene.narrow
            y: 12
            width: Math.min(720, purse.x - x - Theme.space.edge)
            visit: visit
        },
        Row {
            id: purse

            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            spacing: 18

            Place { name: "shop head" }
            Wallet { width: scene.narrow ? 210 : 236 }
            WalletJoker { width: 144 }
        }
    ]

    ShopVisit {
        id: visit

        start: Number(scene.parameter.goto) || 0
        onSubscribed: scene.closeScene()
    }
    ShopMenu { visible: scene.narrow; width: parent.width; visit: visit }
    LoadingView {
        id: room

        x: -scene.edge
        y: scene.belt
        width: scene.width
        height: (scene.hasFoot ? foot.restY - Theme.space.tile : parent.height) - y
        loading: Shop.loading
        rows: false

        CardStrip {
            width: room.width / scale
            height: room.height + scene.belt
            transformOrigin: Item.TopLeft
            scale: ((scene.hasFoot ? bar.y + foot.y - Theme.space.tile : height) - scene.belt) / height
            edge: scene.edge / scale
            visit: visit
        }
        Panel {
            visible: visit.bare
            anchors.centerIn: parent
            width: 600
            height: nothing.height + 2 * Theme.space.edge

            EmptyState {
                id: nothing

                anchors.centerIn: parent
                width: parent.width - 2 * Theme.space.inner
                icon: "icons/shop"
                title: Tr.text("shop.nothing")
                text: Tr.text("shop.nothing_text")
                action: Tr.text("div.try_again")
                onClicked: Shop.loading.retry()
            }
        }
    }
    Item {
        id: foot

        readonly property real restY: parent.height + Theme.space.card - height

        y: restY
        width: parent.width
        height: 60

        ShopPaymentBar {
            id: bar

            y: foot.height - height
            width: aside.width > 0 ? aside.x - Theme.space.tile : foot.width
            restHeight: foot.height
        }
        Row {
            id: aside

            anchors.right: parent.right
            spacing: Theme.space.tile

            SaleInfo { height: foot.height; sale: visit.banner; wide: foot.width > 1200 }
            IconButton {
                id: video

                visible: VideoAds.allowedOnPlatform
                anchors.verticalCenter: parent.verticalCenter
                icon: "icons/video"
                name: Tr.text("videoads.watch")
                onClicked: VideoAds.showRewardVideoInfo()
            }
        }
    }
    Timer {
        interval: 10000
        repeat: true
        running: visit.section === ShopCategory.HotDeals
        onTriggered: visit.turnBanner()
    }
}
