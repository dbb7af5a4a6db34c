import QtQuick
import Casino.Ui

/// One thing among others: an offer, a prize, a page. The best of its row gets a golden rim.
Plate {
    property bool best: false

    look: best ? "best" : "card"
}
