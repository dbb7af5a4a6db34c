pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// One card, large, with the game that it belongs to. The album's head goes meanwhile.
Item {
    id: closeUp

    property cardBook book
    property collectionCard record
    property Item place
    /// From 0, in its place, to 1, up here.
    property real near: 0
    /// On a tablet it stands in the middle, too: a little higher than its page, whose head goes.
    readonly property real lift: 72 * Math.max(0, 1280 / Stage.width - 1)
    readonly property var colors: AssetManager.palette("symbols")
    readonly property string game: Symbols.gameTitle(record.gameSlug)
    /// Where the card stands: alone, if its game is no longer here.
    readonly property real middle: game === "" ? 640 : 372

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
        color: closeUp.colors.night
        opacity: closeUp.near * 0.88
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
    Item {
        x: closeUp.middle
        y: 345 - closeUp.lift
        opacity: closeUp.near

        Glow { anchors.centerIn: parent; width: 1500; height: 1100; color: "#8A35E0"; opacity: 0.7 }
        Rays { anchors.centerIn: parent; width: 1500; height: 1500; opacity: 0.7 }
        Glow { anchors.centerIn: parent; width: 860; height: 860; color: Theme.color.glowValue; opacity: 0.9 }
    }
    // The card is painted in the size that it has up here.
    Item {
        id: card

        readonly property real small: (closeUp.place?.width ?? 176) / width

        width: 410
        height: 559
        transformOrigin: Item.TopLeft
        scale: small + (1 - small) * closeUp.near
        x: closeUp.from.x + (closeUp.middle - width / 2 - closeUp.from.x) * closeUp.near
        y: closeUp.from.y + (78 - closeUp.lift - closeUp.from.y) * closeUp.near
        rotation: -4 * closeUp.near

        SkinableImage {
            anchors.fill: parent
            address: "symbols/cards/card_front_" + (closeUp.record.isOwned ? closeUp.record.themeName.toLowerCase() : "gray")
        }
        RemoteImage {
            x: 40
            y: 36
            width: 330
            height: 330
            url: closeUp.record.symbolUrl
            opacity: closeUp.record.isOwned ? 1 : 0.28
        }
        Headline {
            x: 24
            y: 396
            width: parent.width - 2 * x
            text: closeUp.record.betText === "–" ? "–" : Tr.text("symbols.card_bet", {amount: closeUp.record.betText})
            font.pixelSize: 48
            color: closeUp.record.isOwned ? closeUp.colors.main : closeUp.colors.soft
            horizontalAlignment: Text.AlignHCenter
        }
        SkinableImage {
            x: 73
            y: 462
            width: 264
            height: 57
            address: closeUp.record.rarity > 0 ? "symbols/stars " + Math.min(5, closeUp.record.rarity) : ""
            opacity: closeUp.record.isOwned ? 1 : 0.35
        }
    }
    Repeater {
        model: [[-256, 120, 48], [240, 118, 66], [-254, 560, 40], [256, 566, 48]]

        SkinableImage {
            required property var modelData
            address: "symbols/sparkle"
            x: closeUp.middle + modelData[0] - width / 2
            y: modelData[1] - closeUp.lift - height / 2
            width: modelData[2]
            height: width
            opacity: closeUp.near
        }
    }
    // Its game stands out of the panel.
    Item {
        visible: closeUp.game !== ""
        x: 716
        y: 74 - closeUp.lift
        width: 452
        height: 564
        opacity: closeUp.near

        Rectangle {
            anchors { fill: parent; topMargin: 76 }
            radius: 26
            border { width: 1.5; color: closeUp.colors.rim }
            gradient: Gradient {
                GradientStop { position: 0; color: closeUp.colors.panel[0] }
                GradientStop { position: 1; color: closeUp.colors.panel[1] }
            }
        }
        RemoteImage { x: 124; width: 204; height: 243; radius: 20; url: Symbols.gamePicture(closeUp.record.gameSlug) }
        Label {
            x: 28
            y: 256
            width: parent.width - 2 * x
            height: 92
            text: Tr.text("symbols.card_of_game", {gameTitle: closeUp.game})
            font.pixelSize: Theme.size.title
            color: closeUp.colors.main
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
        DefaultButton {
            x: 28
            y: 362
            width: parent.width - 2 * x
            hero: true
            text: Tr.text("symbols.play")
            onClicked: GamesManager.playGame(closeUp.record.gameSlug)
        }
        BuyPacksButton { x: 56; y: 474; width: parent.width - 2 * x; height: 60; record: closeUp.book }
    }
    Row {
        visible: closeUp.game === ""
        anchors.horizontalCenter: parent.horizontalCenter
        y: 650 - closeUp.lift
        height: 56
        spacing: Theme.space.group
        opacity: closeUp.near

        Label {
            anchors.verticalCenter: parent.verticalCenter
            text: Tr.text("symbols.card_of_unknown")
            font.pixelSize: Theme.size.tile
            color: closeUp.colors.main
        }
        BuyPacksButton { width: Math.max(260, implicitWidth); height: parent.height; record: closeUp.book }
    }
}
