pragma ComponentBehavior: Bound

import QtQuick
import Casino.FlashWin
import Casino.GameList

/// Up to five of the event's games: three behind, two before them, so that each face and title is free.
Item {
    id: bunch

    readonly property var places: [
        {x: 215, y: 236, width: 118, turn: 4},
        {x: 93, y: 236, width: 118, turn: -4},
        {x: 154, y: 96, width: 98, turn: 0},
        {x: 252, y: 116, width: 92, turn: 8},
        {x: 56, y: 116, width: 92, turn: -8}
    ]

    Repeater {
        model: FlashWin.games.slice(0, bunch.places.length)

        SimpleGameIcon {
            required property int index
            required property string modelData
            readonly property var place: bunch.places[index]

            width: place.width
            height: width * 186 / 156
            x: place.x - width / 2
            y: place.y - height / 2
            z: -index
            rotation: place.turn
            game: modelData
            showsJackpot: false
            interactable: false
        }
    }
}
