pragma ComponentBehavior: Bound

import QtQuick
import Casino.Highroller
import Casino.Ui

/// Six offers that are made to highrollers only.
FeatureScene {
    id: scene

    title: Tr.text("highroller.offers")
    backdrop: "highroller/lounge"
    Component.onCompleted: Highroller.loadOffers()

    LoadingView {
        anchors.fill: parent
        loading: Highroller.loadingOffers
        rows: false
        overArt: true

        Grid {
            id: grid
            anchors.centerIn: parent
            columns: 3
            spacing: Theme.space.card

            Repeater {
                model: RecordModel { records: Highroller.offers; key: "type" }

                OfferTile {
                    width: Math.min(380, (scene.width - 2 * Theme.space.edge - 2 * Stage.notch - 2 * grid.spacing) / 3)
                    height: 282
                }
            }
        }
    }
}
