import QtQml
import Casino.Ui

/// How much of what: "500,000 Chips". It follows the language.
QtObject {
    property var reward

    readonly property var told: reward && LocalizationManager.locale ? RewardHelper.retold(reward) : undefined
    readonly property string amount: told?.amountText ?? ""
    /// Where there is little room.
    readonly property string brief: amount.length > 12 ? told.amountShort : amount
    readonly property string name: !amount ? told?.name ?? "" : amount.includes(told.countedName) ? "" : told.countedName
    readonly property string text: (amount + " " + name).trim()
}
