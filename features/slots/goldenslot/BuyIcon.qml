import QtQuick
import Casino.GoldenSlot
import Casino.Ui

/// Stands on the picture of a game: the way to make it golden, and how long it still is.
IconButton {
    id: button

    property string game

    visible: GoldenSlot.canBeGolden(game)
    interactable: !golden.running
    icon: "icons/crown"
    name: Tr.text("goldenslot.title")
    onClicked: ScenesManager.showPopupScene("goldenslot/scenes/buydialog", {game: game})

    Countdown { id: golden; until: GoldenSlot.state ? GoldenSlot.goldenUntil(button.game) : undefined }
    TimeLeft { visible: golden.running; text: golden.text; x: button.width + 8; anchors.verticalCenter: parent.verticalCenter }
}
