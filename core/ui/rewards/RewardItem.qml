import QtQuick
import Casino.Ui

/// A card with one reward: its picture, how much, and what it is.
PrizeCard {
    id: item

    property var reward
    property bool longAmount: false
    /// There is room for the large views of features.
    property alias roomy: view.roomy

    /// Reading the language makes its texts follow it.
    readonly property var told: reward && LocalizationManager.locale ? RewardHelper.retold(reward) : undefined
    readonly property string shown: !told ? "" : longAmount ? told.amountText : told.amountOnCard

    amount: view.saysAll ? "" : shown
    label: view.saysAll || !told || told.name === amount ? "" : amount ? told.countedName : told.name

    RewardPicture {
        id: view
        parent: item.picture
        anchors.fill: parent
        reward: item.reward
        counted: item.amount !== ""
    }
}
