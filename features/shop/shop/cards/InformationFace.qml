import QtQuick
import Casino.Shop
import Casino.Ui

/// Tells of another feature, which brings the face for the id of the pack.
CardFace {
    id: information

    CardArt {
        visible: views.count === 0
        anchors { fill: parent; margins: Theme.space.edge }
        face: information.face
        painted: information.painted
    }
    Place {
        id: views

        name: information.face.packId ? "shop cards" : ""
        only: information.face.packId
        given: ({painted: information.painted})
        viewWidth: information.width
        viewHeight: information.height
    }
}
