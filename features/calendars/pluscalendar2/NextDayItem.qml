import QtQuick

/// The same for places that take items only.
Item {
    readonly property alias hours: time.hours
    readonly property alias minutes: time.minutes

    NextDay { id: time }
}
