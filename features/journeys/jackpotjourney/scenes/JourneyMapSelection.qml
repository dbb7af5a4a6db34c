pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotJourney
import Casino.Ui

/// The charts at the left, and the chosen one unrolled at the right.
FeatureScene {
    id: scene

    property string chosen: JackpotJourney.maps[0]?.slug ?? ""
    /// The map is read anew with the list: what a chart costs may have changed since the last visit.
    readonly property jackpotMapOffer map: JackpotJourney.mapOf(JackpotJourney.maps.length > 0 ? chosen : "")

    title: Tr.text("jackpotjourney.title")
    backdrop: "jackpotjourney/backdrop"
    help: "jackpotjourney/scenes/jackpotjourneyhelp"
    Component.onCompleted: JackpotJourney.loadMaps()

    LoadingView {
        anchors.fill: parent
        loading: JackpotJourney.choosing
        overArt: true
        rows: false
        empty {
            icon: "jackpotjourney/chart"
            title: Tr.text("jackpotjourney.no_maps")
            text: Tr.text("jackpotjourney.no_maps_text")
        }

        Headline { x: 4; y: 0; color: Theme.inkOn("on world").main; text: Tr.text("jackpotjourney.choose") }
        ListView {
            id: list
            y: 42
            width: 330
            height: parent.height - y
            spacing: Theme.space.row
            clip: true
            boundsBehavior: Flickable.StopAtBounds
            model: RecordModel { records: JackpotJourney.maps; key: "slug" }

            delegate: MapSelectButton {
                required property jackpotMapOffer record
                map: record
                selected: record.slug === scene.map.slug
                onTapped: scene.chosen = record.slug
            }
        }
        // Blocked ones count, for they may open while one looks.
        Repeater {
            model: JackpotJourney.manyMaps ? ["up", "down"] : []

            Glyph {
                required property string modelData
                name: modelData
                color: Ink.value
                width: 30
                height: 30
                x: 150
                y: modelData === "up" ? 16 : list.y + list.height - 30
                opacity: modelData === "up" ? (list.atYBeginning ? 0 : 1) : (list.atYEnd ? 0 : 1)

                Behavior on opacity { NumberAnimation { duration: 400 } }
            }
        }
        MapPreview {
            visible: scene.map.slug !== ""
            x: 360
            width: parent.width - x
            height: parent.height
            map: scene.map
        }
    }
}
