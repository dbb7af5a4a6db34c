pragma ComponentBehavior: Bound

import QtQuick
import Casino.Loyalty
import Casino.Ui

/// A jeweller's velvet tray with all gems, and beside it the player's own card.
FeatureScene {
    id: scene

    readonly property real aside: 348 + Theme.space.edge
    readonly property real room: width - 2 * Theme.space.edge - 2 * Stage.notch - aside
    readonly property bool wide: room >= 1100
    readonly property real trayWidth: wide ? 1100 : 860

    title: Tr.text("loyalty.title")
    header: Tabs {
        id: tabs
        anchors.verticalCenter: parent.verticalCenter
        width: Math.min(340, parent.width)
        height: 56
        model: [Tr.text("loyalty.all_gems"), Tr.text("loyalty.my_benefits")]
    }
    Component.onCompleted: Loyalty.beginVisit()

    LoyaltyStatus { }
    MonthlyGoal { visible: Loyalty.standing.hasGoal; y: 378; z: 1 }
    Flickable {
        id: flags
        y: 520
        width: 356
        height: 96
        contentWidth: row.width + 8
        interactive: contentWidth > width + 1
        clip: interactive

        Row {
            id: row
            y: 10
            spacing: Theme.space.tile

            Repeater {
                id: offers
                model: RecordModel { records: Loyalty.offers; key: "offerSlug" }

                OfferFlag {
                    required property int index

                    width: index > 0 ? 76 : Math.max(220, 348 - (offers.count - 1) * (76 + row.spacing))
                }
            }
        }
    }
    Flickable {
        id: tray
        x: scene.aside
        width: Math.min(scene.room, scene.trayWidth)
        height: 512
        contentWidth: scene.trayWidth
        interactive: contentWidth > width + 1
        clip: interactive
        boundsBehavior: Flickable.StopAtBounds

        SkinableImage { address: scene.wide ? "loyalty/tray wide" : "loyalty/tray" }
        LoadingView {
            visible: tabs.current === 0
            width: scene.trayWidth
            height: tray.height
            loading: Loyalty.levels
            rows: false
            overArt: true

            BenefitMatrix { anchors.fill: parent }
        }
        Flow {
            visible: tabs.current === 1
            x: (scene.trayWidth - width) / 2
            anchors.verticalCenter: parent.verticalCenter
            width: 4 * 188 + 3 * spacing
            spacing: Theme.space.card

            Repeater {
                model: RecordModel { records: Loyalty.benefits; key: "type" }

                Benefit { opacity: record.granted ? 1 : 0.7; greyAmount: record.granted ? 0 : 1 }
            }
        }
    }
    LoyaltyOverview {
        x: scene.aside
        y: 528
        width: tray.width
    }
}
