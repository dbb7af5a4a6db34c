import QtQuick
import Casino.Ui

/// A window on the rising sun: why to come back, and after collecting, what tomorrow brings.
SkinableImage {
    id: teaser

    /// "nextreward", "multiplier" or "preview".
    property string kind
    property var nextDay
    property bool comeBack: false
    /// Gifts have grown already, and nothing is left to promise.
    property bool grown: false
    readonly property var nextReward: nextDay ? RewardHelper.of(nextDay.reward)[0] : undefined
    readonly property bool showsNext: comeBack && nextReward !== undefined
    readonly property var colors: AssetManager.palette("daily")

    width: 284
    height: 470
    address: "dailyloginbonusv2/images/teaser/sky"
    onShowsNextChanged: change.restart()

    SkinableImage {
        x: 6
        y: 34
        address: "dailyloginbonusv2/images/teaser/ray"

        RotationAnimator on rotation { from: 0; to: 360; duration: 10000; loops: Animation.Infinite; running: teaser.visible }
    }
    SkinableImage { address: "dailyloginbonusv2/images/teaser/hill" }
    Item {
        id: subject
        anchors.fill: parent

        SkinableImage { visible: !teaser.showsNext; y: 20; address: `dailyloginbonusv2/images/teaser/${teaser.kind}/teaser_en` }
        RewardPicture {
            visible: teaser.showsNext
            x: 52
            y: 84
            width: 180
            height: 180
            reward: teaser.nextReward
            counted: true
        }
        Column {
            x: 18
            y: 388 - height / 2
            width: parent.width - 2 * x
            spacing: 6

            Headline {
                width: parent.width
                text: teaser.showsNext ? teaser.nextReward.phrase : Tr.text(`daily-login-bonus-v2.teaser_${teaser.kind}`)
                color: teaser.showsNext ? teaser.colors.gold : teaser.colors.light
                font.pixelSize: Theme.size.amount
                horizontalAlignment: Text.AlignHCenter
            }
            Paragraph {
                visible: teaser.showsNext || teaser.kind !== "multiplier" || !teaser.grown
                width: parent.width
                text: teaser.showsNext ? Tr.text("daily-login-bonus-v2.come_back", {amount: teaser.nextDay.index})
                                       : Tr.text(`daily-login-bonus-v2.teaser_${teaser.kind}_text`)
                color: teaser.colors.soft
                lineHeight: 1
                horizontalAlignment: Text.AlignHCenter
            }
        }
    }
    ScaleAnimator { id: change; target: subject; from: 0.6; to: 1; duration: 450; easing.type: Easing.OutBack }
}
