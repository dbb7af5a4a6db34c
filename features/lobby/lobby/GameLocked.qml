pragma ComponentBehavior: Bound

import QtQuick
import Casino.GameList
import Casino.Ui

/// Why a game can't be played yet, and what opens it.
PopupScene {
    id: scene

    readonly property bool complete: parameter.game !== undefined && parameter.minLevel !== undefined
    property string picture
    property string mark
    property var ways: []

    Component.onCompleted: if (!complete) closeScene()

    panelWidth: 620
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        height: Theme.measure.big
        text: Tr.text("div.ok")
        onClicked: scene.closeScene()
    }

    Item {
        width: preview.x + preview.width
        height: 196

        SimpleGameIcon {
            id: icon
            game: scene.parameter.game ?? ""
            interactable: false
            width: height * 156 / 186
            height: parent.height
        }
        RemoteImage {
            id: preview
            x: icon.width + Theme.space.tile
            width: scene.panelWidth - 2 * Theme.space.edge - x
            height: parent.height
            fills: true
            radius: Theme.radius.tile
            url: icon.info.preview
        }
        Plate {
            look: "best"
            x: parent.width - width - 16
            y: parent.height - height + 14
            width: 108
            height: 108

            SkinableImage {
                address: scene.picture
                anchors.horizontalCenter: parent.horizontalCenter
                y: scene.mark ? 8 : 18
                width: scene.mark ? 64 : 72
                height: width
            }
            Headline {
                width: parent.width
                y: 73
                text: scene.mark
                color: Ink.value
                horizontalAlignment: Text.AlignHCenter
            }
        }
    }
    Column {
        width: parent.width
        spacing: Theme.space.line

        Repeater {
            model: scene.ways

            Row {
                id: way
                required property string modelData
                spacing: 12

                SkinableImage {
                    address: "icons/star"
                    width: 24
                    height: 24
                }
                Paragraph {
                    width: 500
                    text: way.modelData
                }
            }
        }
    }
}
