pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The casino's name on its own news.
Column {
    width: 120
    rotation: -6
    spacing: -1

    Repeater {
        model: Theme.logo(Device.regionLong)

        Lettering {
            required property string modelData
            required property int index

            x: (120 - width) / 2
            width: Math.min(implicitWidth, 120)
            text: modelData
            look: index === 0 ? "moon" : "gold"
            size: Theme.size.title
        }
    }
}
