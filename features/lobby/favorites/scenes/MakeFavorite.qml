import QtQuick
import Casino.Favorites
import Casino.GameList
import Casino.Ui

/// The player held a game: it becomes a favourite, or is none any more.
StagePopup {
    id: scene

    readonly property string game: parameter.game ?? ""
    readonly property bool sellsGold: Favorites.canBeGolden(game)
    property bool isFavorite: Favorites.contains(game)

    function change(favorite: bool) {
        Favorites.set(game, favorite);
        beat.start();
        leave.start();
    }

    Component.onCompleted: {
        if (!game) {
            console.error("MakeFavoriteScene parameter 'game' missing!");
            closeScene();
        }
    }

    title: Tr.text(isFavorite ? "favorites.remove_text" : "favorites.add_text")
    text: Tr.text(isFavorite ? "favorites.waits" : "favorites.will_wait", {game: icon.info.title})
    stage: "stages/rose"
    front: "favorites/hearts"
    actors: [
        SimpleGameIcon {
            id: icon
            x: 58
            y: 98
            width: 192
            height: 229
            game: scene.game
            showsJackpot: false
            interactable: false
        },
        SkinableImage {
            id: heart
            x: 175
            y: -39
            width: 150
            height: 150
            rotation: 12
            address: "icons/heart"

            SequentialAnimation {
                id: beat
                ScaleAnimator { target: heart; to: 1.25; duration: 120; easing.type: Easing.OutQuad }
                ScaleAnimator { target: heart; to: 1; duration: 200; easing.type: Easing.OutBack }
            }
        }
    ]
    Timer {
        id: leave
        interval: 500
        onTriggered: scene.closeScene()
    }

    Item { width: 1; height: Math.max(1, scene.room - 88 - 72 - 2 * Theme.space.card - 76) }
    DefaultButton {
        width: parent?.width ?? 0
        height: 88
        kind: scene.isFavorite ? DefaultButton.Secondary : DefaultButton.Primary
        icon: scene.isFavorite ? "" : "favorites/plain heart"
        text: Tr.text(scene.isFavorite ? "favorites.remove" : "favorites.add")
        onClicked: scene.change(!scene.isFavorite)
    }
    TapPlate {
        id: gold
        visible: scene.sellsGold
        look: "row"
        width: parent?.width ?? 0
        height: 72
        onTapped: {
            Favorites.makeGolden(scene.game);
            scene.closeScene();
        }

        Accessible.role: Accessible.Button
        Accessible.name: words.text
        Accessible.onPressAction: gold.click()

        SkinableImage { x: 16; anchors.verticalCenter: parent.verticalCenter; width: 44; height: 44; address: "icons/crown" }
        Label {
            id: words
            x: 76
            width: chevron.x - x - Theme.space.tile
            anchors.verticalCenter: parent.verticalCenter
            text: Tr.text(Favorites.isGolden(scene.game) ? "favorites.show_golden_slot" : "favorites.make_it_gold")
            font.pixelSize: Theme.size.tile
        }
        Glyph { id: chevron; name: "next"; color: Ink.soft; x: parent.width - width - 22; anchors.verticalCenter: parent.verticalCenter }
    }
}
