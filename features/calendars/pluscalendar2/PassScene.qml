import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The ground of the screens that sell tiers: the season's world behind a cover.
SeasonScreen {
    id: scene

    heading: Tr.text("pluscalendar2.go_ultimate")
    airs: false

    Rectangle {
        x: -parent.x
        y: -92
        width: scene.width
        height: scene.height
        color: Theme.color.cover
        opacity: Theme.measure.worldBar ? 0.8 : 0.55 // fire by day would turn muddy
    }
}
