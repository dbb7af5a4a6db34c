import QtQuick
import Casino.Offers
import Casino.Ui

/// Below an amount: its unit, or what the price gave before, struck out.
Row {
    id: line

    required property offerPoint point
    property int size: Theme.size.text
    /// A longer one shrinks.
    property real room

    spacing: size * 0.28
    scale: Math.min(1, room / Math.max(1, implicitWidth))

    Label {
        width: Math.min(implicitWidth, line.room)
        text: line.point.was ? Tr.text("native_offer.instead_of") : line.point.unit
        font.pixelSize: line.size
    }
    FormerLabel { visible: text !== ""; text: line.point.was; font.pixelSize: line.size }
}
