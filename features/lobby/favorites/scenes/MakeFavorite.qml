import QtQuick
import Casino.Favorites
import Casino.GameList
import Casino.Ui

/// The player held a game: it becomes a favourite, or is none any more.
PopupScene {
    id: scene

    readonly property string game: parameter.game ?? ""
    property bool isFavorite: Favorites.contains(game)

    Component.onCompleted: {
        if (!game) {
            console.error("MakeFavoriteScene parameter 'game' missing!");
            closeScene();
        }
    }

    panelWidth: 480
    title: Tr.text(isFavorite ? "favorites.remove_text" : "favorites.add_text")

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        height: 224
        spacing: Theme.space.edge

        SimpleGameIcon {
            game: scene.game
            height: parent.height
            width: height * implicitWidth / implicitHeight
        }
        TapPlate {
            id: heart
            look: "card"
            width: 188
            height: parent.height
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
                width: 210
                height: 210
                color: Theme.color.dot
                opacity: scene.isFavorite ? 0.8 : 0
            }
            SkinableImage {
                id: picture
                address: "icons/heart"
                shape: scene.isFavorite ? "transparent" : Theme.color.placeholder
                anchors.centerIn: parent
                width: 124
                height: 124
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
    DefaultButton {
        anchors.horizontalCenter: parent.horizontalCenter
        visible: Favorites.canBeGolden(scene.game)
        kind: DefaultButton.Price
        text: Tr.text(Favorites.isGolden(scene.game) ? "favorites.show_golden_slot" : "favorites.make_it_gold")
        onClicked: {
            Favorites.makeGolden(scene.game);
            scene.closeScene();
        }
    }
}
