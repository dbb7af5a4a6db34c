pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards

/// One to three packs, as a sign for how many there are. It is as high as they are.
Item {
    id: fan

    property int count: 1
    property string theme
    property string slug: theme

    Repeater {
        model: fan.count > 3 ? [{ x: 0.27, turn: 11 }, { x: -0.27, turn: -11 }, { x: 0, turn: 0 }]
            : fan.count > 1 ? [{ x: -0.2, turn: -9 }, { x: 0.1, turn: 4 }] : [{ x: 0, turn: 0 }]

        PackView {
            required property var modelData

            width: fan.height * 300 / 418
            x: (fan.width - width) / 2 + modelData.x * fan.height
            rotation: modelData.turn
            theme: fan.theme
            slug: fan.slug
        }
    }
}
