import QtQuick

/// The same for places that take items only.
Item {
    readonly property int hours: time.hours
    readonly property int minutes: time.minutes

    NextDay { id: time }
}
