pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Six places; a full card brings a free crack.
SkinableImage {
    id: card

    property int stamps: 0
    /// The last one is still to come down.
    property bool pressing: false
    property real lastScale: 1

    address: "piggybank/card"

    Repeater {
        model: 6

        SkinableImage {
            required property int index

            x: 42 + index % 3 * 112
            y: index < 3 ? 34 : 142
            width: 92
            height: 92
            rotation: index * 9 - 14
            visible: index < card.stamps
            opacity: card.pressing && index === card.stamps - 1 ? 0 : 1
            scale: index === card.stamps - 1 ? card.lastScale : 1
            address: "piggybank/paw"
        }
    }
}
