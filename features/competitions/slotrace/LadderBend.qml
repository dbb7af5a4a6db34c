import QtQuick
import Casino.SlotRace
import Casino.Ui

/// A piece of the ladder's road, from one side at its foot to the other at its top.
SkinableImage {
    property bool toLeft

    x: parent ? (parent.width - width) / 2 : 0
    width: 970 // a little wider than the drawing, which then is as high as a step to the last pixel
    height: 150
    address: `${SlotRace.world}/bend ${toLeft ? "left" : "right"}`
}
