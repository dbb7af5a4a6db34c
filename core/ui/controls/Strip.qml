import QtQuick
import Casino.Ui

/// Things side by side, however many there are. What doesn't fit is scrolled to, and an arrow says that there is more.
Item {
    id: strip

    default property alias contents: row.data
    property alias spacing: row.spacing
    readonly property bool longer: row.width > width + 1

    function turn(step: int) {
        const end = list.contentWidth - list.width;
        slide.to = Math.max(0, Math.min(end, list.contentX + step * width * 0.8));
        slide.restart();
    }

    implicitHeight: row.height

    Flickable {
        id: list
        width: strip.width
        height: strip.height
        contentWidth: Math.max(width, row.width)
        flickableDirection: Flickable.HorizontalFlick
        boundsBehavior: Flickable.StopAtBounds
        interactive: strip.longer
        clip: strip.longer
        onDragStarted: slide.stop()

        TapArea { visible: strip.longer }
        Row { id: row; x: Math.max(0, (list.width - width) / 2) }
    }
    IconButton {
        visible: strip.longer && !list.atXBeginning
        x: 4
        anchors.verticalCenter: parent.verticalCenter
        glyph: "back"
        name: Tr.text("div.back")
        onClicked: strip.turn(-1)
    }
    IconButton {
        visible: strip.longer && !list.atXEnd
        x: strip.width - width - 4
        anchors.verticalCenter: parent.verticalCenter
        glyph: "next"
        name: Tr.text("div.next")
        onClicked: strip.turn(1)
    }
    NumberAnimation { id: slide; target: list; property: "contentX"; duration: Theme.motion.screen; easing.type: Easing.OutCubic }
}
