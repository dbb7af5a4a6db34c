import QtQuick
import Casino.Inbox
import Casino.Ui

Scene {
    id: scene

    exitAnimation: ParallelAnimation {
        OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut; easing.type: Easing.InQuad }
        ScaleAnimator { target: panel; to: Theme.motion.popupTo; duration: Theme.motion.popupOut; easing.type: Easing.InQuad }
    }

    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    Cover { light: 0.55 }
    Panel {
        id: panel

        x: (scene.width - width) / 2
        y: Theme.space.edge
        width: Math.min(980, scene.width - 2 * Theme.space.tile)
        height: scene.height - 2 * y

        ScaleAnimator on scale { from: Theme.motion.popupFrom; to: 1; duration: Theme.motion.popupIn; easing.type: Easing.OutBack }

        Lettering {
            x: 66
            y: 42 - height / 2
            width: Math.min(implicitWidth, tabs.x - x - Theme.space.card)
            look: "title"
            text: Theme.buttonText(Tr.text("mailbox.title"))
            size: Theme.size.screen
        }
        Tabs {
            id: tabs
            x: close.x - width - 18
            y: 14
            width: 480
            height: 56
            model: [Tr.text("mailbox.filter_all"), Tr.text("mailbox.filter_gift"), Tr.text("mailbox.filter_info")]
            icons: ["icons/messages", "icons/gift", "mailbox/notices"]
        }
        CloseButton { id: close; x: panel.width - width - Theme.space.edge; y: 16 }
        SkinableImage { x: 1.5; y: 82; width: panel.width - 3; height: 8; address: "mailbox/air mail" }
        MailList {
            id: list
            y: 90
            width: panel.width
            height: panel.height - y - 3
            filter: tabs.current
        }
        Column {
            visible: list.count === 0
            anchors.centerIn: list
            anchors.verticalCenterOffset: -30

            SkinableImage {
                anchors.horizontalCenter: parent.horizontalCenter
                address: parent.visible ? "mailbox/cat" : ""
                width: 320
                height: 300

                Glow { z: -1; anchors.centerIn: parent; width: 620; height: 420; opacity: 0.5 }
            }
            Headline {
                anchors.horizontalCenter: parent.horizontalCenter
                text: Tr.text("mailbox.empty")
                font.pixelSize: Theme.size.amount
                padding: Theme.space.tile
            }
            Label {
                anchors.horizontalCenter: parent.horizontalCenter
                text: Tr.text(["mailbox.empty_all", "mailbox.empty_gift", "mailbox.empty_info"][tabs.current])
                color: Ink.soft
            }
        }
        Item {
            visible: panel.x >= 120

            Glow { x: -180; y: -60; width: 280; height: 260; opacity: 0.5 }
            SkinableImage { x: -151; y: -21; width: 190; height: 190; address: "mailbox/box" }
            SkinableImage { x: -143; y: 121; address: "mailbox/pole" }
        }
    }
}
