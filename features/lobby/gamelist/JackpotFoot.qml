import QtQuick
import Casino.GameList
import Casino.Ui

/// The jackpot at the foot of an upright tile, on a ground of its own: the art below it may be light.
Plate {
    id: foot

    required property gameIconInfo info
    property real unit: 1

    look: info.plate ? "pill plain" : ""
    x: (parent.width - width) / 2
    // Where the art has no room for it, it lies over the edge, so that the title can still be read.
    y: (info.plateApart ? parent.height - 2 * unit : parent.height * Theme.measure.tilePlate) - height / 2
    width: info.plateApart ? value.implicitWidth + 22 * unit : parent.width - 12 * unit
    height: 25 * unit

    JackpotPlate {
        id: value
        info: foot.info
        unit: foot.unit
        x: 6 * unit
        y: (foot.height - height) / 2
        width: foot.width - 2 * x
    }
}
