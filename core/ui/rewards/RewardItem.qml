import QtQuick
import Casino.Ui

/// A card with one reward: its picture, how much, and what it is.
PrizeCard {
    id: item

    property var reward
    property bool longAmount: false
    /// There is room for the large views of features.
    property alias roomy: view.roomy

    readonly property string shown: !reward ? "" : longAmount ? reward.amountText : reward.amountShort

    amount: view.saysAll || shown === "0" ? "" : shown
    label: view.saysAll || !reward || reward.name === amount ? "" : reward.name

    RewardPicture {
        id: view
        parent: item.picture
        anchors.fill: parent
        reward: item.reward
    }
}
