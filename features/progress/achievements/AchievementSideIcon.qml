import QtQuick
import Casino.Achievements
import Casino.Ui

/// What an achievement or a category belongs to: a game, or a part of the casino.
Item {
    id: side

    property string game
    /// Where there is no game. A part of the casino that has no picture shows that of all of them.
    property string icon
    readonly property string known: AssetManager.doesAddressableExist(icon) ? icon : icon.replace(/_.*/, "")

    RemoteImage {
        visible: side.game !== ""
        anchors.fill: parent
        url: Achievements.gamePicture(side.game)
        fills: true
        radius: width * 0.22
    }
    SkinableImage {
        visible: side.game === ""
        anchors.fill: parent
        address: side.game === "" && AssetManager.doesAddressableExist(side.known) ? side.known : ""
    }
}
