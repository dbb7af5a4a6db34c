import QtQuick
import Casino.Penthouse
import Casino.Ui

/// A floor that plays by itself: the spins run, and its target fills.
Plate {
    id: view

    property int step

    look: "tray" // as dark as the drawing that the desk stands on
    width: 264
    height: 150

    PenthouseDesk {
        x: 3
        y: 8 - 432 * scale
        scale: 0.76
        transformOrigin: Item.TopLeft
        floor: PenthouseParty.demonstration(view.step)
    }
    NumberAnimation on step { from: 0; to: 28; duration: 15000 }
}
