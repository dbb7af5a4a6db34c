import QtQuick
import Casino.SlotRace
import Casino.Ui

/// A piece of the ladder's road, from one side at its foot to the other at its top.
SkinableImage {
    property bool toLeft

    x: parent ? (parent.width - width) / 2 : 0
    address: `${SlotRace.world}/bend ${toLeft ? "left" : "right"}`
}
