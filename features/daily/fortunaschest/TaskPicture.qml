import QtQuick
import Casino.FortunasChest
import Casino.GameList
import Casino.GoldenSlot
import Casino.Ui

/// The task's game, or a picture of what is to be done. A tap begins it.
TapPlate {
    id: picture

    required property chestTask task
    property bool playable: task.startable
    /// What is to be done.
    property string name
    readonly property bool ofGame: task.gameSlug !== ""

    interactable: playable
    look: ofGame ? "" : "card"
    implicitWidth: 124
    implicitHeight: 140

    Accessible.role: Accessible.Button
    Accessible.name: ofGame && game.info.title ? game.info.title : name
    Accessible.ignored: !playable
    Accessible.onPressAction: picture.click()

    SimpleGameIcon {
        id: game
        visible: picture.ofGame
        game: picture.task.gameSlug
        width: picture.width
        height: picture.height
        interactable: false

        Accessible.ignored: true
    }
    SkinableImage {
        visible: !picture.ofGame
        anchors.centerIn: parent
        width: parent.width * 0.78
        height: width
        address: picture.ofGame ? "" : picture.task.image
    }
    SkinableImage {
        visible: picture.task.goldenSlotUsable && GoldenSlot.goldenGame !== ""
        x: -12
        y: -12
        width: 46
        height: 46
        address: "rewards/goldenslot"
    }
}
