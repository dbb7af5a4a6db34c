import QtQuick
import Casino.OfferChain
import Casino.Ui

/// The way into a chain, with the picture of its theme. The one in the bar stands for all chains.
TeaserTile {
    id: tile

    readonly property var about: teaser.parameters
    readonly property offerChainData chain: OfferChain.state.chain(about.chainId ?? -1)
    readonly property int waiting: teaser.type === TeaserType.Bar ? OfferChain.state.waiting
        : chain.cooling ? 0
        : chain.collectableRewardsCnt

    tone: TeaserTile.Violet
    title: Tr.text("offer-chain.title")
    line: Tr.text(chain.cooling ? "offer-chain.cooldown" : "offer-chain.teaser")
    picture: art.hasFailed ? "offerchain/trail" : ""
    badge: waiting > 0 ? waiting : ""
    disabled: chain.cooling && teaser.type !== TeaserType.Bar
    onClicked: {
        if (locked)
            return;
        if (teaser.type === TeaserType.Bar)
            OfferChain.openFromBar();
        else
            OfferChain.openScene(chain.chainId);
    }

    // In the lobby's row the theme may have a picture of its own, with its words on it.
    plain: !poster.shown

    Item {
        anchors { fill: parent; margins: 3 }
        clip: poster.width > width

        RemoteImage {
            id: poster

            property bool arrived: false
            readonly property bool shown: url !== "" && arrived
            /// Beside a picture that is narrower than the row's tiles.
            readonly property real room: tile.width - width - 6

            x: Math.min(0, room / 2)
            height: parent.height // its width follows
            localized: true
            radius: Theme.radius.tile
            url: tile.teaser.type === TeaserType.Lobby && tile.chain.folder && !tile.locked
                ? `events/${tile.chain.folder}lobbyteaser/lobbyteaser_{locale}.png`
                : ""
            opacity: tile.disabled ? 0.45 : 1
            onLoaded: found => {
                arrived = found;
                if (found)
                    width = implicitWidth; // then it is painted in this size, with its corners
            }
        }
    }
    Label {
        visible: poster.shown && poster.room >= 96
        x: poster.width + 12
        y: 10
        width: poster.room - 18
        height: tile.height - 54
        text: tile.line
        font.pixelSize: Theme.size.small
        verticalAlignment: Text.AlignVCenter
        horizontalAlignment: Text.AlignHCenter
    }
    TimeLeft {
        visible: poster.shown && tile.time !== ""
        x: poster.room >= 96 ? Math.min(tile.width - width - 8, tile.width - 3 - (poster.room + width) / 2) : 12
        y: parent.height - height - 10
        text: tile.time
    }

    // The picture stands where the tile's face has room for one.
    RemoteImage {
        id: art

        readonly property var place: tile.face === "BoothTile.qml" ? [(tile.width - 88) / 2, 18, 88]
            : tile.face === "SmallTile.qml" ? (tile.tight ? [(tile.width - 58) / 2, 7, 58] : [(tile.width - 72) / 2, 12, 72])
            : tile.face === "FlatTile.qml" ? [10, 5, tile.height - 10]
            : tile.face === "ButtonTile.qml"
            ? (
                tile.height > Theme.measure.touchAlone ? [(tile.width - 44) / 2, 10, 44]
                    : [tile.width * 0.17, tile.height * 0.17, tile.height * 0.66]
            )
            : [tile.width - tile.height - 8, -10, tile.height + 4]

        visible: !tile.locked && !poster.shown
        url: tile.chain.folder ? tile.chain.folder + (tile.teaser.type === TeaserType.Bar ? "footer_icon.png" : "tile.png") : ""
        x: place[0]
        y: place[1]
        width: place[2]
        height: width
        opacity: tile.disabled ? 0.45 : 1
    }
}
