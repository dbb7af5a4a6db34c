import QtQuick
import Casino.Ui

/// A balance of the player. What was won lands here, and it swells a little.
Balance {
    id: balance

    /// Keys of the rewards that end in it.
    property alias keeps: place.keeps

    canGetMore: PlayerLinks.canBuy

    RewardPlace {
        id: place
        piece: balance.icon
        width: balance.height
        height: balance.height
        onLanded: swell.restart()
    }
    SequentialAnimation {
        id: swell
        ScaleAnimator { target: balance; to: 1.08; duration: Theme.motion.press; easing.type: Easing.OutQuad }
        ScaleAnimator { target: balance; to: 1; duration: Theme.motion.release; easing.type: Easing.OutBack }
    }
}
