pragma ComponentBehavior: Bound

import QtQuick
import Casino.GameList
import Casino.JackpotInfo
import Casino.Ui

/// Nobody has won the jackpot yet: the jackpot itself, and the way to it. In the coordinates of its drawing.
Item {
    id: chance

    property string game
    property int jackpots: 1

    signal played

    width: 1280
    height: 720

    SimpleGameIcon {
        x: 550
        y: 84
        width: 180
        height: 214
        game: chance.game
        showsJackpot: false
        interactable: false
    }
    JackpotFrame {
        visible: chance.jackpots === 1
        x: (chance.width - width) / 2
        y: 330
        digit: 78
        game: chance.game
    }
    Column {
        visible: chance.jackpots > 1
        x: (chance.width - width) / 2
        y: 322
        spacing: Theme.space.row

        Repeater {
            model: chance.jackpots > 1 ? chance.jackpots : 0

            JackpotSign {
                required property int index
                anchors.horizontalCenter: parent?.horizontalCenter
                game: chance.game
                place: index
                height: index === 0 ? 76 : 62
            }
        }
    }
    Plate {
        look: "pill plain"
        x: (chance.width - width) / 2
        y: 546
        width: words.implicitWidth + 48
        height: 42

        Label { id: words; anchors.centerIn: parent; text: Tr.text("jackpotinfo.none"); font.pixelSize: Theme.size.tile }
    }
    DefaultButton {
        x: (chance.width - width) / 2
        y: 604
        width: 340
        kind: DefaultButton.Primary
        hero: true
        text: Tr.text("jackpotinfo.play")
        onClicked: chance.played()
    }
}
