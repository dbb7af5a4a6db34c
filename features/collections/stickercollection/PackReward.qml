import QtQuick
import Casino.Stickers
import Casino.Ui

/// A pack in a list of rewards: how many stickers it holds. A tap tells what is in it.
RewardView {
    id: view

    Badge {
        x: view.width * 0.56
        y: view.height * 0.06
        kind: Badge.Best
        size: Math.max(14, view.width * 0.17)
        text: view.reward?.data ?? ""
    }
    PackInfo { reward: view.reward }
}
