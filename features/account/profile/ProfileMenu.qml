pragma ComponentBehavior: Bound

import QtQuick
import Casino.Profile
import Casino.Ui

/// The four views, with a mark that glides to the current one.
Panel {
    id: menu

    property int current
    readonly property real step: (height - 12) / 4

    signal chosen(int index)

    Accessible.role: Accessible.PageTabList

    Plate {
        look: "own"
        x: 6
        y: 6 + menu.current * menu.step
        width: menu.width - 12
        height: menu.step

        Behavior on y {
            NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutCubic }
        }
    }
    Repeater {
        model: [["profile.title", "avatars/fox"], ["profile.avatar", "profile/hat"], ["profile.account", "profile/keys"], ["profile.personal", "profile/card"]]

        TapPlate {
            id: button

            required property var modelData
            required property int index
            readonly property bool isCurrent: index === menu.current

            x: 6
            y: 6 + index * menu.step
            width: menu.width - 12
            height: menu.step
            holdThreshold: 0
            interactable: !isCurrent
            onTapped: menu.chosen(index)

            Accessible.role: Accessible.PageTab
            Accessible.name: label.text
            Accessible.selected: isCurrent
            Accessible.onPressAction: button.click()

            SkinableImage {
                anchors.centerIn: parent
                anchors.verticalCenterOffset: -13
                width: 66
                height: 66
                scale: button.isCurrent ? 1 : 0.85
                address: button.modelData[1]

                Behavior on scale {
                    NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutBack }
                }
            }
            Label {
                id: label
                x: 2
                y: button.height / 2 + 22
                width: button.width - 4
                text: Tr.text(button.modelData[0])
                color: button.isCurrent ? Theme.inkOn("own").main : Ink.soft
                font.pixelSize: Theme.size.small
                horizontalAlignment: Text.AlignHCenter
            }
        }
    }
}
