import QtQuick
import Casino.Ui

/// What a reward looks like on the cards of a season: spins are a machine, whatever game they are for.
Item {
    id: picture

    property var reward
    readonly property bool spins: reward?.key === "freespins"

    SkinableImage { anchors.fill: parent; address: picture.spins ? "icons/free spins" : "" }
    RewardPicture { anchors.fill: parent; visible: !picture.spins; reward: picture.spins ? undefined : picture.reward }
}
