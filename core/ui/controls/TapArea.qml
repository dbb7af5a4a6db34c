import QtQuick
import Casino.Ui

/// Hears the taps of every finger where nothing above it does. It has no look and makes no sound. As the lowest thing in
/// a list it keeps the finger for that list, which one around it would take otherwise.
TapPlate {
    anchors.fill: parent
    animate: false
    clickSound: false
    holdThreshold: 0
}
