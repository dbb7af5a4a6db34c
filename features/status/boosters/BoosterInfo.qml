import QtQuick
import Casino.Ui

/// A small "i", and the bubble that it opens for some seconds.
TapPlate {
    id: info

    required property string name
    property string text
    /// Where the bubble begins, from the sign's left edge.
    property alias bubbleX: bubble.x
    property alias bubbleWidth: bubble.width
    readonly property bool isOpen: reading.running

    visible: text !== ""
    look: "badge rank"
    width: 30
    height: 30
    onTapped: reading.running = !reading.running

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("boosterinventoryv2.about", {name: name})
    Accessible.onPressAction: info.click()

    Caption { anchors.fill: parent; text: "i"; size: Theme.size.tile; color: Ink.main }
    Timer { id: reading; interval: 6000 }
    Tip {
        id: bubble
        visible: opacity > 0
        y: 40
        width: 400
        pointsAt: 15 - x
        text: visible ? info.text : ""
        opacity: info.isOpen ? 1 : 0
        scale: 0.6 + 0.4 * opacity
        transformOrigin: Item.Top

        Behavior on opacity { NumberAnimation { duration: Theme.motion.tab } }
    }
}
