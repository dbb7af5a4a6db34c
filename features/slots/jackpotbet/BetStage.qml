pragma ComponentBehavior: Bound

import QtQuick
import Casino.GameList
import Casino.JackpotBet
import Casino.Ui

/// The game on its stand, and what there is to win.
SkinableImage {
    id: stage

    property string game
    property int jackpots: 0

    height: width * 240 / 792

    SimpleGameIcon {
        id: icon
        x: stage.jackpots > 0 ? 66 : (stage.width - width) / 2
        y: 16
        width: 156
        height: 186
        game: stage.game
        showsJackpot: false
        interactable: false
    }
    Loader {
        x: 12
        y: 12
        source: ScenesManager.viewAt("goldenslot/buy icon")
        onLoaded: item.game = stage.game
    }
    Item {
        id: signs
        x: icon.x + icon.width + Theme.space.edge
        width: stage.width - x - Theme.space.edge
        height: stage.height - 44

        JackpotFrame {
            visible: stage.jackpots === 1
            anchors.centerIn: parent
            anchors.verticalCenterOffset: 4
            game: stage.game
            scale: Math.min(1, signs.width / width)
        }
        Column {
            visible: stage.jackpots > 1
            anchors.centerIn: parent
            anchors.verticalCenterOffset: 12
            spacing: Theme.space.tile

            Repeater {
                model: stage.jackpots > 1 ? stage.jackpots : 0

                JackpotSign {
                    required property int index
                    anchors.horizontalCenter: parent?.horizontalCenter
                    game: stage.game
                    place: index
                    promises: true
                    width: Math.max(implicitWidth, 470)
                    scale: Math.min(1, signs.width / width)
                }
            }
        }
    }
}
