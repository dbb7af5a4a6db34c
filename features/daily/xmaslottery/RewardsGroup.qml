import QtQuick
import Casino.UserActions
import Casino.Ui
import Casino.XmasLottery

/// One consolation: an avatar that wears all of it.
TapPlate {
    id: group

    required property rewardsGroupData rewards
    property string name

    look: "best"
    width: 300
    height: 400

    Accessible.role: Accessible.Button
    Accessible.name: name
    Accessible.onPressAction: group.click()

    Glow { anchors.centerIn: parent; width: 420; height: 420; color: Theme.color.glowValue; opacity: 0.6 }
    Avatar { x: 60; y: 110; width: 180; player: XmasLottery.avatarOf(group.rewards) }
    Headline {
        x: 16
        y: 332
        width: 268
        height: 48
        text: group.name
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        fontSizeMode: Text.Fit
    }
}
