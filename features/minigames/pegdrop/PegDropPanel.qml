pragma ComponentBehavior: Bound

import QtQuick
import Casino.PegDrop
import Casino.Ui

/// The bowl beside the game: every spin fills it, and full it is another beetle.
GameTeaserPanel {
    id: panel

    width: 400
    help: "zudezuziv/scenes/helplayer"
    backdrop: "zudezuziv/panel"
    onOpened: slots.animated = true

    Lettering {
        width: Math.min(implicitWidth, panel.width - panel.buttonsWidth - 30)
        size: 34
        text: Theme.buttonText(Tr.text("zudezuziv.title"))
    }
    ManaBowl {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 92
        progress: PegDrop.bugsCollected < 3 ? PegDrop.bugProgress : 1
        lively: panel.visible && attention.paid
    }
    Column {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        spacing: Theme.space.card

        Row {
            id: slots

            property bool animated: false

            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.space.tile

            Accessible.role: Accessible.StaticText
            Accessible.name: Tr.text("zudezuziv.collected", {bugs: PegDrop.bugsCollected, needed: PegDrop.maxBugs})

            Repeater {
                model: 3

                ProgressBug {
                    required property int index
                    animated: slots.animated
                    collected: index < PegDrop.bugsCollected
                    progress: index === PegDrop.bugsCollected ? PegDrop.bugProgress : 0
                }
            }
        }
        Panel {
            visible: !PegDrop.enoughBugsCollected
            width: parent.width
            height: words.height + 28

            Paragraph {
                id: words
                x: 16
                y: 14
                width: parent.width - 32
                text: Tr.text("zudezuziv.description")
                color: Ink.main
                horizontalAlignment: Text.AlignHCenter
            }
        }
        DefaultButton {
            visible: PegDrop.enoughBugsCollected
            width: parent.width
            height: Theme.measure.big
            kind: DefaultButton.Primary
            text: Tr.text("zudezuziv.play_now")
            onClicked: PegDrop.openGameScene()
        }
    }
    Attention { id: attention }
}
