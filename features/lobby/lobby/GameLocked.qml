pragma ComponentBehavior: Bound

import QtQuick
import Casino.GameList
import Casino.Ui

/// Why a game can't be played yet, and what opens it.
StagePopup {
    id: scene

    property string picture
    /// Each with its picture: {picture, text}.
    property var ways: []

    needs: ["game", "minLevel"]
    actors: [
        SimpleGameIcon {
            x: 54
            y: 84
            width: 200
            height: 238
            game: scene.parameter.game ?? ""
            interactable: false
        },
        SkinableImage {
            x: 186
            y: 38
            width: 108
            height: 108
            address: scene.picture
        }
    ]
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("div.ok")
        onClicked: scene.closeScene()
    }

    Repeater {
        model: scene.ways

        Plate {
            id: way

            required property var modelData

            look: "card"
            width: parent?.width ?? 0
            height: Math.max((scene.room - Theme.space.tile) / scene.ways.length - 4, words.height + 2 * Theme.space.tile)

            SkinableImage {
                x: Theme.space.inner
                anchors.verticalCenter: parent.verticalCenter
                width: 60
                height: 60
                address: way.modelData.picture
            }
            Paragraph {
                id: words
                x: 92
                width: way.width - x - Theme.space.inner
                anchors.verticalCenter: parent.verticalCenter
                text: way.modelData.text
                font.pixelSize: Theme.size.tile
            }
        }
    }
}
