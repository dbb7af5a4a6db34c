import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The ground of the screens that sell tiers: the season's world behind a cover.
SeasonScreen {
    id: scene

    /// So far the drawing can move before it ends.
    readonly property real spare: (1680 - Math.max(1280, width)) / 2

    heading: Tr.text("pluscalendar2.go_ultimate")
    airs: false
    // The volcano's crater stands behind a pass, not in the gap between two.
    drawingShift: theme === "volcano" ? -Math.min(170, spare) : 0

    Rectangle {
        id: veil

        /// By day it is warm, and there is none over what glows in the middle.
        function at(share: real): color {
            return Theme.measure.worldBar ? Qt.alpha(scene.colors[scene.theme + "Veil"], share) : Qt.alpha(Theme.color.cover, 0.45);
        }

        x: -parent.x
        y: -92
        width: scene.width
        height: scene.height
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: veil.at(0.45) }
            GradientStop { position: 0.4; color: veil.at(0.25) }
            GradientStop { position: 0.5; color: veil.at(0) }
            GradientStop { position: 1; color: veil.at(0.35) }
        }
    }
}
