import QtQuick
import Casino.Ui

/// A question that unfolds its answer.
TapPlate {
    id: element

    property string question
    property string answer
    property bool open: false

    look: "row"
    animate: false
    width: parent?.width ?? 0
    height: head.height + (open ? text.height + 14 : 0)
    clip: true
    onTapped: open = !open

    Accessible.role: Accessible.Button
    Accessible.name: question
    Accessible.onPressAction: element.click()
    Behavior on height { NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutCubic } }

    Item {
        id: head
        width: parent.width
        height: Math.max(Theme.measure.row, title.height + 20)

        Headline {
            id: title
            x: 20
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - 80
            text: element.question
            font.pixelSize: Theme.size.tile
        }
        Glyph {
            x: parent.width - 46
            anchors.verticalCenter: parent.verticalCenter
            width: 24
            height: 24
            name: "down"
            color: Ink.main
            rotation: element.open ? 180 : 0

            Behavior on rotation { NumberAnimation { duration: Theme.motion.screen } }
        }
    }
    Paragraph { id: text; x: 20; y: head.height; width: parent.width - 40; visible: element.height > head.height; text: element.answer }
}
