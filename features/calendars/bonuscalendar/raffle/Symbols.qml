pragma ComponentBehavior: Bound

import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// The symbols of a ticket or a draw. The first ones, which match, stand on gold.
Row {
    id: row

    property var symbols: []
    property int lit: 0
    property real size: 50

    spacing: size * 0.1

    Repeater {
        model: row.symbols

        Item {
            required property int modelData
            required property int index
            width: row.size
            height: row.size

            SkinableImage { anchors.fill: parent; address: parent.index < row.lit ? "dailybonuscalendar/raffle/lit" : "" }
            SkinableImage {
                anchors.centerIn: parent
                width: parent.width * 0.74
                height: width
                address: BonusLook.picture("images/lotterie/raffle_ticket_symbols/symbol_" + parent.modelData)
            }
        }
    }
}
