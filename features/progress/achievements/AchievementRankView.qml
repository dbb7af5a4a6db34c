import QtQuick
import Casino.Achievements
import Casino.TrophyShop
import Casino.Ui

/// The player's rank, the way to the next one, and the gems. What is collected flies here.
Plate {
    id: panel

    readonly property achievementUser user: Achievements.user
    readonly property bool roomy: width > 560
    /// The shield hangs below the head. On a tablet a list's title stands right there.
    property bool hangs: true

    look: Theme.measure.worldBar ? "" : "card" // the skin's bar is one already
    height: 68

    SkinableImage {
        readonly property bool large: panel.roomy && panel.hangs

        x: large ? -36 : -20
        y: -4
        height: large ? implicitHeight : 88
        width: large ? implicitWidth : height
        address: Achievements.rankPicture(panel.user.rank)

        RewardPlace { anchors.fill: parent; keeps: ["achievement-points"] }
    }
    NameLabel {
        x: 84
        y: 6
        width: amount.visible ? amount.x - x - 8 : way.x + way.width - x
        text: Tr.text(Achievements.rankKey(panel.user.rank), {number: panel.user.rank})
        font.family: Theme.font.display
        font.pixelSize: Theme.size.title
    }
    Label {
        id: amount
        visible: panel.roomy
        x: gems.x - width - 20
        y: 12
        text: Tr.text(panel.user.hasOne ? "achievements.rank_footer" : "achievements.rank_footer_plural", {amount: panel.user.amountText})
        color: Ink.soft
        font.pixelSize: 15
    }
    ProgressBar {
        x: 84
        y: 40
        width: way.x - x - 34
        height: 18
        progress: Achievements.known ? panel.user.progress : 0
        kind: ProgressBar.Value
    }
    SkinableImage { x: way.x - 28; y: 38; width: 22; height: 22; address: "achievements/point" }
    Caption {
        id: way
        x: gems.x - width - 20
        y: 37
        width: Math.min(implicitWidth, panel.roomy ? 180 : 120)
        height: 24
        text: Achievements.known ? panel.user.way : "- / -"
        size: 19
        color: Ink.value
    }
    Balance {
        id: gems
        x: panel.width - width - 12
        y: 11
        width: panel.roomy ? 142 : 116
        icon: "icons/gem"
        name: Tr.text("rewards.gems")
        amount: TrophyShop.gemsWalletText

        RewardPlace { width: 46; height: 46; keeps: ["gems", "achievement-gems"]; onLanded: swell.restart() }
        ScaleAnimator { id: swell; target: gems; from: 1.08; to: 1; duration: 160 }
    }
}
