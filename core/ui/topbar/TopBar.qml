import QtQuick
import Casino.Ui

/// The upper edge of the lobby and of a game: the player with level and balances, and what the screen adds.
Plate {
    id: bar

    /// Of a game; it takes the place of the player's name.
    property string title
    property string titleLook: "moon"
    property bool inGame: false
    /// Stand at the left and at the right end.
    property alias leading: leading.data
    property alias buttons: buttons.data

    look: "top bar"
    implicitHeight: Theme.measure.topBar

    readonly property real edge: Theme.space.edge + Stage.notch
    /// Tablets have less room beside the balances.
    readonly property bool narrow: width < 1200
    readonly property real gap: narrow ? 10 : 14

    Scenery {
        view: Scenery.TopBar
        width: parent.width
        height: 90
    }
    Place { name: "top bar ground"; viewWidth: bar.width; viewHeight: bar.height }
    Row {
        id: player
        x: bar.edge
        height: parent.height
        spacing: 18

        Row {
            id: leading
            anchors.verticalCenter: parent.verticalCenter
            spacing: Theme.space.tile
        }
        PlayerLevel {
            withName: bar.title === "" && !bar.narrow
            anchors.verticalCenter: parent.verticalCenter
        }
        Wallet {
            width: bar.narrow ? 250 : 290
            anchors.verticalCenter: parent.verticalCenter
        }
        WalletJoker {
            width: canGetMore ? 164 : 130
            anchors.verticalCenter: parent.verticalCenter
        }
    }
    Lettering {
        /// Between the balances and the buttons. A tablet has too little for letters that can be read.
        readonly property real room: right.x - player.x - player.width - 2 * Theme.space.group

        visible: room >= 100
        look: bar.titleLook
        text: bar.title
        size: 34
        x: player.x + player.width + (right.x - player.x - player.width - width) / 2
        width: Math.min(implicitWidth, room)
        anchors.verticalCenter: parent.verticalCenter
    }
    Row {
        id: right

        /// What it takes without the shop, whose button is small or away where there is no room.
        readonly property real fixed: placed.width + last.width + 2 * bar.gap + bar.edge

        x: parent.width - width - bar.edge
        height: parent.height
        spacing: bar.gap

        Row {
            id: placed
            anchors.verticalCenter: parent.verticalCenter
            spacing: bar.gap

            Place { name: "top bar" }
        }
        Loader {
            id: shop
            anchors.verticalCenter: parent.verticalCenter
            active: PlayerLinks.canBuy
            // The plus of each balance leads to the shop as well.
            visible: active && player.x + player.width + right.fixed + width + bar.gap <= bar.width
            sourceComponent: ShopButton { }
        }
        IconButton {
            anchors.verticalCenter: parent.verticalCenter
            visible: shop.active && !shop.visible && player.x + player.width + right.fixed + width + bar.gap <= bar.width
            icon: "icons/shop"
            name: Tr.text("topbar.shop")
            badge: news.count > 0 ? "!" : ""
            onClicked: PlayerLinks.openShop()

            // What the wide button says in words.
            Item { visible: false; Place { id: news; name: "shop button" } }
        }
        Row {
            id: last
            anchors.verticalCenter: parent.verticalCenter
            spacing: bar.gap

            Row { id: buttons; spacing: bar.gap }
            TeaserSlot { name: "mail"; inGame: bar.inGame; width: Theme.measure.close; height: width }
            Place { name: "top bar end" }
        }
    }
}
