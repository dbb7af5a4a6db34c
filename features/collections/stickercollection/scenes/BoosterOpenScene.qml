import QtQuick
import Casino.Stickers
import Casino.Ui

/// A pack that the player has won. Spare stickers turn into stars, which fly to the wallet one by one.
PackTable {
    id: scene

    readonly property var words: StickerLook.describePack(pack)
    readonly property bool isKnown: StickerCollection.pack.id === pack.id
    /// The backend has booked its stickers: now the spare ones turn into stars.
    readonly property bool booked: StickerCollection.unpacking.state === Loading.Ready
    property int payer: -1
    readonly property int starsToPay: stickers.reduce((sum, sticker) => sum + (sticker.duplicates > 0 ? sticker.stars : 0), 0)

    /// Milliseconds from one star to the next.
    readonly property int starPace: Math.min(500, 4000 / Math.max(1, starsToPay))

    /// One card after the other sends its stars.
    function payNext() {
        do
            payer += 1;
        while (payer < count && (stickers[payer].duplicates === 0 || stickers[payer].stars === 0));
        if (!booked || payer >= count) {
            paying = false;
            return;
        }
        placeAsked(payer);
        flight.spawnCount = stickers[payer].stars;
        flight.points = [starPlace, Qt.point((starPlace.x + wallet.x) / 2, 60), Qt.point(wallet.x + 20, wallet.y + 24)];
        flight.play();
    }

    needs: ["stickerPack"]
    pack: StickerCollection.packIn(parameter.stickerPack)
    stickers: isKnown ? StickerCollection.pack.stickers : pack.stickers
    text: words.key ? Tr.text(words.key, words.values) + " " + Markup.icon("star").repeat(words.stars) : ""
    Component.onCompleted: StickerCollection.unpack(pack)
    onSent: {
        paying = true;
        if (StickerCollection.unpacking.state === Loading.Loading)
            answer.start();
        else
            payNext();
    }

    StarWallet {
        id: wallet
        autoUpdate: false
        x: scene.width - width - Theme.space.edge - Stage.notch
        y: 15
    }
    ParticleFlight {
        id: flight
        anchors.fill: parent
        pictures: ["stickercollection/graphics/common/icon-star"]
        size: 46
        interval: scene.starPace
        shortest: 2 * scene.starPace
        longest: 2 * scene.starPace
        scales: [1, 1.2, 0.5]
        onLanded: {
            wallet.forceIncrease();
            scene.sounds.playAsOneShot("Star");
        }
        onCompleted: scene.payNext()
    }
    // A backend that is slow to answer keeps nobody here.
    Timer { id: answer; interval: 4000; onTriggered: scene.payNext() }
    Connections {
        target: StickerCollection.unpacking
        function onStateChanged() {
            if (answer.running) {
                answer.stop();
                scene.payNext();
            }
        }
    }
}
