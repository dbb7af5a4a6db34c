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

    Component.onCompleted: {
        if (!game) {
            console.error("MakeFavoriteScene parameter 'game' missing!");
            closeScene();
        }
    }

    title: Tr.text(isFavorite ? "favorites.remove_text" : "favorites.add_text")
    stage: "stages/rose"
    actors: SimpleGameIcon {
        x: 44
        y: 88
        width: 220
        height: 262
        game: scene.game
    }
    buttons: DefaultButton {
        visible: scene.sellsGold
        implicitHeight: scene.sellsGold ? Theme.measure.button : 0
        kind: DefaultButton.Price
        text: Tr.text(Favorites.isGolden(scene.game) ? "favorites.show_golden_slot" : "favorites.make_it_gold")
        onClicked: {
            Favorites.makeGolden(scene.game);
            scene.closeScene();
        }
    }

    TapPlate {
        id: heart
        look: "card"
        width: parent?.width ?? 0
        height: scene.room
        onTapped: {
            scene.isFavorite = !scene.isFavorite;
            Favorites.set(scene.game, scene.isFavorite);
            beat.start();
            leave.start();
        }

        Accessible.role: Accessible.CheckBox
        Accessible.name: scene.title
        Accessible.checked: scene.isFavorite
        Accessible.onPressAction: heart.click()

        Glow {
            anchors.centerIn: parent
            width: 340
            height: 340
            color: Theme.color.dot
            opacity: scene.isFavorite ? 0.8 : 0.25
        }
        SkinableImage {
            id: picture
            address: "icons/heart"
            opacity: scene.isFavorite ? 1 : 0.42
            anchors.centerIn: parent
            width: Math.min(190, heart.height - 48)
            height: width
        }
        SequentialAnimation {
            id: beat
            ScaleAnimator { target: picture; to: 1.25; duration: 120; easing.type: Easing.OutQuad }
            ScaleAnimator { target: picture; to: 1; duration: 200; easing.type: Easing.OutBack }
        }
        Timer {
            id: leave
            interval: 500
            onTriggered: scene.closeScene()
        }
    }
}
