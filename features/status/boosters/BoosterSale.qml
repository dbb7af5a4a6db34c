import QtQuick
import Casino.Boosters
import Casino.Ui

/// Tells of the sale for as long as it runs.
Plate {
    id: sale

    visible: Boosters.hasSaleBooster
    look: "primary"
    implicitWidth: 620
    implicitHeight: 62

    SkinableImage { y: 2; address: "boosters/sale rays" }
    SkinableImage { x: -14; y: -8; width: 78; height: 78; address: "boosters/rocket" }
    Lettering {
        id: word
        x: 74
        y: 28 - height / 2
        width: Math.min(implicitWidth, 130)
        text: Theme.buttonText(Tr.text("boosterinventoryv2.sale"))
        size: Theme.size.popup
    }
    Label {
        visible: width > 150
        anchors { left: word.right; right: time.left; margins: Theme.space.card; verticalCenter: time.verticalCenter }
        text: Tr.text("boosterinventoryv2.sale_line")
        style: sale.letterStyle
        styleColor: sale.letterColor
    }
    TimeLeft {
        id: time
        x: sale.width - width - 12
        y: 9
        height: 40
        size: Theme.size.text
        text: countdown.text

        Countdown { id: countdown; until: Boosters.saleEnd }
    }
}
