import Casino.GameList
import Casino.Ui

/// A golden game among other rewards: its icon in the place of the picture.
RewardView {
    replacesPicture: true

    SimpleGameIcon {
        height: parent.height
        width: height * implicitWidth / implicitHeight
        anchors.horizontalCenter: parent.horizontalCenter
        game: parent.reward?.kind ?? ""
        interactable: false
    }
}
