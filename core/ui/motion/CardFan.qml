pragma ComponentBehavior: Bound

import QtQuick

/// Holds cards like a hand: the middle one stands straight, the outer ones are moved, turned and scaled the most.
Item {
    id: fan

    property alias model: cards.model
    property alias delegate: cards.delegate
    /// From the middle of one card to that of the next.
    property real step: 90
    /// How much further down the outermost cards stand, in how many degrees, and how much larger.
    property real drop: 30
    property real turn: 14
    property real growth: 0

    /// From -1, the first card, to 1, the last.
    function placeOf(index: int): real {
        return cards.count > 1 ? 2 * index / (cards.count - 1) - 1 : 0;
    }

    Repeater {
        id: cards

        onItemAdded: (index, card) => {
            const place = () => fan.placeOf(index);
            card.x = Qt.binding(() => fan.width / 2 + place() * fan.step * (cards.count - 1) / 2 - card.width / 2);
            card.y = Qt.binding(() => fan.drop * (1 - Math.cos(place() * Math.PI / 2)));
            card.rotation = Qt.binding(() => fan.turn * place());
            card.scale = Qt.binding(() => 1 + fan.growth * Math.abs(place()));
        }
    }
}
