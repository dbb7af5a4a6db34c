import QtQuick
import Casino.GameList
import Casino.Ui

/// The title of what is worth the most: gold.
Plate {
    property alias category: title.category

    look: "pill value"
    implicitWidth: title.implicitWidth + 28

    CategoryTitle {
        id: title
        x: 12
        width: parent.width - 28
        height: parent.height
        color: Ink.main
    }
}
