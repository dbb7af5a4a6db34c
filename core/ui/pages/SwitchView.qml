import QtQuick
import Casino.Ui

/// A page of SwitchViews. It fades and rises into its place; bind to `presence` for an entry of its own.
ViewPage {
    id: page

    /// How far from its place it comes.
    property point shift: Qt.point(0, 24)

    width: parent?.width ?? 0
    height: parent?.height ?? 0
    duration: Theme.motion.tab
    enabled: active
    opacity: presence
    transform: Translate {
        x: page.shift.x * (1 - page.presence)
        y: page.shift.y * (1 - page.presence)
    }
}
