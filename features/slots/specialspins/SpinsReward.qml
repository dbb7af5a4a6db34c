import QtQuick
import Casino.GameList
import Casino.Ui

/// Spins for one game: its icon, what kind they are, and how many.
RewardView {
    id: view

    replacesPicture: icon.info.title !== "" // the game may be gone
    visible: replacesPicture

    SimpleGameIcon {
        id: icon
        height: parent.height
        width: height * implicitWidth / implicitHeight
        anchors.horizontalCenter: parent.horizontalCenter
        game: view.reward?.kind ?? ""
        showsJackpot: false
        interactable: false
    }
    SkinableImage {
        x: icon.x + icon.width - width * 0.7
        y: -height * 0.12
        width: view.height * 0.44
        height: width
        address: view.reward ? "rewards/" + view.reward.key : ""
    }
    Badge {
        visible: !view.counted && view.height >= 90 // smaller ones have the number below them
        x: icon.x + (icon.width - width) / 2
        y: view.height - height * 0.8
        kind: Badge.Best
        size: Math.max(14, view.height * 0.15)
        text: view.reward ? "x" + view.reward.amountShort : ""
    }
}
