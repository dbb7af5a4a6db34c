import QtQuick
import Casino.Ui

/// A word above the corner of a game, such as NEW.
Plate {
    id: mark

    property alias text: word.text

    height: 23
    width: Math.max(height, word.implicitWidth + 15)

    Caption {
        id: word
        size: 14
        color: Theme.inkOn(mark.look).main
        x: (mark.width - width) / 2
        y: (mark.height - height) / 2
    }
}
