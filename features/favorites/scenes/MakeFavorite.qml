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

    Item {
        width: parent.width
        height: 224

        SimpleGameIcon {
            game: scene.game
            height: parent.height
            width: height * 156 / 186
        }
        TapPlate {
            id: heart
            look: "card"
            x: parent.width - width - 10
            y: 72
            width: 148
            height: 148
            onTapped: {
                scene.isFavorite = !scene.isFavorite;
                Favorites.set(scene.game, scene.isFavorite);
                beat.start();
                leave.start();
            }

            Accessible.role: Accessible.CheckBox
            Accessible.name: description.text
            Accessible.checked: scene.isFavorite
            Accessible.onPressAction: heart.click()

            Glow {
                anchors.centerIn: parent
                width: 150
                height: 150
                color: Theme.color.dot
                opacity: scene.isFavorite ? 0.8 : 0
            }
            SkinableImage {
                id: picture
                address: "icons/heart"
                shape: scene.isFavorite ? "transparent" : Theme.color.placeholder
                anchors.centerIn: parent
                width: 96
                height: 96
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
    Headline {
        id: description
        width: parent.width
        text: Tr.text(scene.isFavorite ? "favorites.remove_text" : "favorites.add_text")
        horizontalAlignment: Text.AlignHCenter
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
