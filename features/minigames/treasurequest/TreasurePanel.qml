import QtQuick
import Casino.TreasureQuest
import Casino.Ui

/// The cup beside the game: spins fill the bar, and with a throw in it the cup begins to shake.
GameTeaserPanel {
    id: panel

    readonly property int rolls: TreasureQuest.data.amountThrows

    width: 400
    help: "treasurequest/scenes/infolayer"
    backdrop: "treasurequest/panel"

    Lettering {
        width: Math.min(implicitWidth, panel.width - panel.buttonsWidth - 30)
        size: 34
        text: Theme.buttonText(Tr.text("treasurequest.title"))
    }
    Item {
        id: cup
        x: 64
        y: 112
        width: 240
        height: 310
        transformOrigin: Item.Bottom

        DieFace { visible: panel.rolls > 0; x: 26; y: -6; value: 5; rotation: -16 }
        DieFace { visible: panel.rolls > 0; x: 116; y: -14; rotation: 12 }
        SkinableImage { y: 20; width: 240; height: 295; address: "treasurequest/cup" }
    }
    SequentialAnimation {
        id: shaking
        running: panel.visible && panel.rolls > 0 && attention.paid
        loops: Animation.Infinite
        onRunningChanged: if (!running) cup.rotation = 0

        NumberAnimation { target: cup; property: "rotation"; to: 9; duration: 80 }
        NumberAnimation { target: cup; property: "rotation"; to: -8; duration: 110 }
        NumberAnimation { target: cup; property: "rotation"; to: 6; duration: 110 }
        NumberAnimation { target: cup; property: "rotation"; to: -4; duration: 110 }
        NumberAnimation { target: cup; property: "rotation"; to: 0; duration: 110 }
        PauseAnimation { duration: 1700 }
    }
    Column {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        spacing: Theme.space.tile

        Headline {
            width: parent.width
            text: Tr.text("treasurequest.extra_dice", {amount: panel.rolls})
            color: AssetManager.color("treasurequest/palette/light")
            font.pixelSize: 30
            horizontalAlignment: Text.AlignHCenter
        }
        ProgressBar { width: parent.width; height: 24; progress: TreasureQuest.data.progress / 100 }
        Label {
            visible: panel.rolls < 1
            width: parent.width
            text: Tr.text("treasurequest.fill")
            color: AssetManager.color("treasurequest/palette/light")
            horizontalAlignment: Text.AlignHCenter
        }
        DefaultButton {
            width: parent.width
            height: Theme.measure.big
            kind: panel.rolls > 0 ? DefaultButton.Primary : DefaultButton.Secondary
            text: Tr.text("treasurequest.to_board")
            follows: TreasureQuest.opening
            onClicked: TreasureQuest.openGameScene()
        }
    }
    Attention { id: attention }
}
