import QtQml
import Casino.Ui

/// How much of what: "500,000 chips". It follows the language.
QtObject {
    property var reward

    readonly property var told: reward && LocalizationManager.locale ? RewardHelper.retold(reward) : undefined
    readonly property string amount: (told?.amountText.length > 15 ? told.amountShort : told?.amountText) ?? ""
    readonly property string name: told?.name ?? ""
    readonly property string text: amount && name ? amount + " " + name : amount || name
}
