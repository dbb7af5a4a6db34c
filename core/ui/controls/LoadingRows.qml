pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Stands in for a list that is on its way. It shows after 300 ms, and offers to try again after 8 seconds.
Item {
    id: rows

    property int count: 7
    /// What it says when it takes too long, and what the button says.
    property string text
    property string action
    /// On a backdrop the words need a panel.
    property bool overArt: false

    signal retried

    property bool late: false

    implicitHeight: count * (Theme.measure.row + Theme.space.row)

    Accessible.role: Accessible.Animation
    Accessible.name: text

    SequentialAnimation on opacity {
        running: rows.visible
        PropertyAction { value: 0 }
        PauseAnimation { duration: 300 }
        NumberAnimation { to: 1; duration: 200 }
    }
    Timer {
        interval: 8000
        running: rows.visible && !rows.late
        onTriggered: rows.late = true
    }
    Repeater {
        model: rows.count

        Plate {
            id: row

            required property int index

            look: "row waiting"
            width: rows.width
            height: Theme.measure.row
            y: index * (height + Theme.space.row)
            opacity: Math.max(0, 1 - index * 0.12)

            Repeater {
                model: [
                    Qt.rect(76, 8, 48, 48),
                    Qt.rect(140, 14, 120 + row.index % 3 * 30, 14),
                    Qt.rect(140, 38, 90, 10),
                    Qt.rect(rows.width - 116, 24, 96, 16)
                ]

                Rectangle {
                    required property rect modelData
                    x: modelData.x
                    y: modelData.y
                    width: modelData.width
                    height: modelData.height
                    radius: height / 2
                    color: Theme.color.placeholder
                }
            }
        }
    }
    Panel {
        look: rows.overArt ? "panel" : ""
        visible: rows.late && rows.action !== ""
        anchors.centerIn: parent
        width: words.width + 2 * Theme.space.edge
        height: words.height + 2 * Theme.space.edge

        Column {
            id: words
            anchors.centerIn: parent
            spacing: 16

            Label {
                anchors.horizontalCenter: parent.horizontalCenter
                text: rows.text
            }
            DefaultButton {
                anchors.horizontalCenter: parent.horizontalCenter
                text: rows.action
                onClicked: {
                    rows.late = false;
                    rows.retried();
                }
            }
        }
    }
}
