pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// As much as a screen can be asked to hold.
Scene {
    Grid {
        columns: 20

        Repeater {
            model: 400

            DefaultButton {
                required property int index
                width: 60
                height: 34
                kind: index % 4
                text: String(index)
            }
        }
    }
}
