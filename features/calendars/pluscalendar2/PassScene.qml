import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The ground of the screens that sell tiers: the season's world behind a cover.
SeasonScreen {
    id: scene

    heading: Tr.text("pluscalendar2.go_ultimate")
    airs: false
    // A tablet has no room for the volcano's crater beside the passes: it stands behind one.
    drawingShift: theme === "volcano" && width < 1200 ? -170 : narrower / 2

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
