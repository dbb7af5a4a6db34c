import QtQuick
import Casino.Ui

/// A question that unfolds to its answer.
TapPlate {
    id: row

    property string question
    property string answer
    property bool isOpen

    look: "row"
    animate: false
    clip: true
    height: head.height + (isOpen ? words.height + 18 : 0)

    Accessible.role: Accessible.Button
    Accessible.name: question
    Accessible.onPressAction: row.click()

    Behavior on height { NumberAnimation { duration: Theme.motion.tab; easing.type: Easing.OutCubic } }

    Label {
        id: head
        x: 22
        width: row.width - 84
        height: 60
        verticalAlignment: Text.AlignVCenter
        text: row.question
        color: row.isOpen ? Ink.value : Ink.main
        font.pixelSize: Theme.size.tile
    }
    Glyph {
        name: "close"
        color: Ink.link
        x: row.width - 44
        y: 20
        width: 20
        height: 20
        rotation: row.isOpen ? 0 : 45

        Behavior on rotation { NumberAnimation { duration: Theme.motion.tab } }
    }
    Paragraph { id: words; visible: row.isOpen; x: 22; y: head.height; width: row.width - 44; text: row.answer }
}
