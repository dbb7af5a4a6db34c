pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Pages to choose from, side by side.
Plate {
    id: tabs

    property var model: []
    property int current: 0
    /// Tabs with something new behind them, by their index.
    property var dots: []
    /// Addresses of pictures that stand before the words.
    property var icons: []

    /// By the player's hand.
    signal chosen(int index)

    look: "tray"
    implicitHeight: 48
    implicitWidth: model.length * 120 + 8

    Accessible.role: Accessible.PageTabList

    Plate {
        look: "chosen tab"
        width: tabs.cell
        height: tabs.height - 8
        x: 4 + tabs.current * tabs.cell
        y: 4

        Behavior on x {
            NumberAnimation { duration: Theme.motion.tab; easing.type: Easing.OutCubic }
        }
    }
    Repeater {
        model: tabs.model

        TapPlate {
            id: tab

            required property string modelData
            required property int index
            readonly property bool isCurrent: index === tabs.current

            width: tabs.cell
            height: tabs.height
            x: 4 + index * tabs.cell
            holdThreshold: 0
            onTapped: {
                tabs.current = index;
                tabs.chosen(index);
            }

            Accessible.role: Accessible.PageTab
            Accessible.name: modelData
            Accessible.selected: isCurrent
            Accessible.onPressAction: tab.click()

            SkinableImage {
                id: icon
                address: tabs.icons[tab.index] ?? ""
                x: label.x + (label.width - label.contentWidth) / 2 - width - 6
                anchors.verticalCenter: parent.verticalCenter
                width: 34
                height: 34
            }
            Label {
                id: label
                anchors.fill: parent
                anchors.margins: 8
                anchors.leftMargin: icon.address ? 48 : 8
                text: tab.modelData
                color: tab.isCurrent ? tabs.chosenInk : Ink.soft
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
            Plate {
                look: "dot"
                visible: tabs.dots.includes(tab.index)
                width: 11
                height: 11
                x: parent.width - 20
                y: 8
            }
        }
    }

    readonly property real cell: (width - 8) / Math.max(1, model.length)
    readonly property color chosenInk: Theme.inkOn("chosen tab").main
}
