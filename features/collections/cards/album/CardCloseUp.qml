import QtQuick
import Casino.Cards
import Casino.Ui

/// One card, large, with the game that it belongs to.
Item {
    id: closeUp

    property cardBook book
    property collectionCard record
    property Item place
    /// From 0, in its place, to 1, up here.
    property real near: 0
    readonly property var colors: AssetManager.palette("symbols")
    readonly property string game: Symbols.gameTitle(record.gameSlug)

    function show(card: collectionCard, place: Item) {
        if (near > 0)
            return;
        record = card;
        closeUp.place = place;
        from = mapFromItem(place, 0, 0);
        motion.to = 1;
        motion.start();
    }
    /// False when no card is looked at.
    function shut(): bool {
        if (near === 0 || (motion.running && motion.to === 0))
            return false;
        motion.to = 0;
        motion.restart();
        return true;
    }
    property point from

    visible: near > 0
    z: 5

    NumberAnimation { id: motion; target: closeUp; property: "near"; duration: 350; easing.type: Easing.OutCubic }
    Rectangle {
        anchors { fill: parent; margins: -300 }
        color: Theme.color.cover
        opacity: closeUp.near * 0.6
    }
    TapPlate {
        id: around
        anchors { fill: parent; margins: -300 }
        look: ""
        animate: false
        solid: true
        onTapped: closeUp.shut()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("symbols.put_back")
        Accessible.onPressAction: around.click()
    }
    Glow { x: 60; y: 60; width: 600; height: 600; opacity: closeUp.near * 0.8 }
    CollectingCard {
        inAlbum: true
        fresh: false
        better: false
        record: closeUp.record
        width: (closeUp.place?.width ?? 176) + (330 - (closeUp.place?.width ?? 176)) * closeUp.near
        height: width * 240 / 176
        x: closeUp.from.x + (196 - closeUp.from.x) * closeUp.near
        y: closeUp.from.y + (136 - closeUp.from.y) * closeUp.near
        rotation: -3 * closeUp.near
    }
    SkinableImage {
        x: 620
        y: 92
        opacity: closeUp.near
        address: "symbols/panel memory"

        RemoteImage { x: 34; y: 24; width: 164; height: 196; radius: 18; url: Symbols.gamePicture(closeUp.record.gameSlug) }
        SkinableImage { x: 60; y: 60; width: 120; height: 120; address: closeUp.game ? "" : "icons/cherries" }
        Label {
            x: 222
            y: 30
            width: 350
            height: 180
            verticalAlignment: Text.AlignVCenter
            font.pixelSize: Theme.size.title
            color: closeUp.colors.main
            text: closeUp.game ? Tr.text("symbols.card_of_game", {gameTitle: closeUp.game}) : Tr.text("symbols.card_of_unknown")
        }
    }
    DefaultButton {
        x: 660
        y: 372
        width: 540
        hero: true
        visible: closeUp.game !== ""
        opacity: closeUp.near
        text: Tr.text("symbols.play")
        onClicked: GamesManager.playGame(closeUp.record.gameSlug)
    }
    BuyPacksButton { x: 700; y: 480; width: 460; height: 64; opacity: closeUp.near; record: closeUp.book }
    CloseButton { x: 1180; y: 96; opacity: closeUp.near; name: Tr.text("symbols.put_back"); onClicked: closeUp.shut() }
}
