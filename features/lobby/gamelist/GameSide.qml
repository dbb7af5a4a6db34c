import QtQuick
import Casino.Ui

/// What a feature puts on the right corner of a game: a picture, with a number below when there is one.
Item {
    id: side

    property alias picture: picture.address
    property alias text: number.text

    width: 48
    height: 48

    SkinableImage {
        id: picture
        anchors.fill: parent
    }
    Badge {
        id: number
        x: (parent.width - width) / 2
        y: parent.height - height / 2
    }
}
