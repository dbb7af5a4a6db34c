pragma ComponentBehavior: Bound

import QtQuick
import Casino.LevelUp
import Casino.Ui

/// The highest level there is: a crown, and what it brings.
Scene {
    id: scene

    readonly property var prizes: LevelUp.prizes(parameter.rewardParams)

    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }

    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    Cover { light: 0.7 }
    Rays { anchors.horizontalCenter: parent.horizontalCenter; y: -390; width: 1200; height: 1200 }
    SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; y: 28; address: "levelup/crown" }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 246
        width: Math.min(implicitWidth, scene.width * 0.7)
        text: Theme.buttonText(Tr.text("levelup.max_level"))
        size: 84
        arc: 0.1
    }
    Label {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 354
        width: Math.min(implicitWidth, scene.width * 0.8)
        text: Tr.text("levelup.max_level_text")
        font.pixelSize: Theme.size.tile
        horizontalAlignment: Text.AlignHCenter
    }
    Flickable {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 396
        width: Math.min(row.width, scene.width - 2 * Theme.space.edge)
        height: row.height
        contentWidth: row.width
        interactive: contentWidth > width

        Row {
            id: row
            spacing: Theme.space.card

            Repeater {
                model: scene.prizes

                RewardItem {
                    required property var modelData
                    reward: modelData
                }
            }
        }
    }
    DefaultButton {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 606
        width: 340
        hero: true
        text: Tr.text("levelup.go_on")
        onClicked: scene.closeScene()
    }
    HelpButton { x: scene.width - width - Theme.space.edge - Stage.notch; y: Theme.space.edge; address: "levelup/scenes/maxlevelhelp" }
}
