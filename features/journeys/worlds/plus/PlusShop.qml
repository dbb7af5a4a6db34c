pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The season's passes, each richer than the one before it.
FeatureScene {
    id: scene

    title: Tr.text("journey-worlds.plus_shop")
    backdrop: "journeyworlds/plus/backdrop"
    until: JourneyWorlds.season.end
    onEnded: closeScene()
    help: "journeyworlds/scenes/journeyworldhelpscene"
    helpParameter: ({topic: "plus"})
    Component.onCompleted: JourneyPlus.showOffers()

    Connections {
        target: JourneyWorlds
        function onPlusPassPurchased() {
            JourneyPlus.showOffers();
        }
    }
    LoadingView {
        anchors.fill: parent
        loading: JourneyPlus.offers
        overArt: true
        rows: false

        Row {
            id: row

            readonly property real cell: Math.min(
                292,
                (scene.width - 2 * (Theme.space.edge + Stage.notch) - passes.count * spacing) / (passes.count + 1)
            )

            anchors.centerIn: parent
            height: 572
            spacing: Theme.space.card

            SeasonTile { width: row.cell; height: parent.height }
            Repeater {
                model: RecordModel { id: passes; records: JourneyPlus.passes; key: "slug" }

                PlusPass {
                    required property journeyPlusShopItem record
                    item: record
                    width: row.cell
                    height: parent?.height ?? 0
                }
            }
        }
    }
}
