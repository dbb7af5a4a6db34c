import QtQuick
import Casino.Ui

/// A sunken ground for balances, countdowns and prices.
Plate {
    look: "well"
}
