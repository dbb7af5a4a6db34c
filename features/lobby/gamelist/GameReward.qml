import Casino.GameList
import Casino.Ui

/// A reward that belongs to one game, such as a golden one: the icon of the game in the place of the picture.
RewardView {
    replacesPicture: icon.info.title !== "" // the game may be gone
    visible: replacesPicture

    SimpleGameIcon {
        id: icon
        height: parent.height
        width: height * implicitWidth / implicitHeight
        anchors.horizontalCenter: parent.horizontalCenter
        game: parent.reward?.kind ?? ""
        showsJackpot: false
        interactable: false
    }
}
