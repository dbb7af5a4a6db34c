pragma ComponentBehavior: Bound

import QtQuick
import Casino.Loyalty
import Casino.Ui

/// A jeweller's velvet tray with all gems, and beside it the player's own card.
FeatureScene {
    id: scene

    readonly property real aside: 348 + Theme.space.edge
    readonly property real room: width - 2 * Theme.space.edge - 2 * Stage.notch - aside
    readonly property bool wide: room > 860
    readonly property real trayWidth: wide ? 1260 : 860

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
                model: RecordModel { records: Loyalty.offers; key: "kind" }

                OfferFlag {
                    required property int index

                    // Three share the row. Of more, the last one in sight is cut.
                    width: index > 0 ? 60 : offers.count > 3 ? 232 : 348 - (offers.count - 1) * (60 + row.spacing)
                }
            }
        }
    }
    Item {
        id: tray

        /// Where its picture is too long, the right end of the frame is drawn by itself.
        readonly property bool narrow: width < scene.trayWidth - 1
        readonly property real end: narrow ? 24 : 0

        x: scene.aside
        width: Math.min(scene.room, scene.trayWidth)
        height: 512

        Item {
            width: parent.width - tray.end
            height: parent.height
            clip: tray.narrow

            SkinableImage { address: scene.wide ? "loyalty/tray wide" : "loyalty/tray" }
        }
        Item {
            visible: tray.narrow
            x: parent.width - width
            width: tray.end
            height: parent.height
            clip: true

            SkinableImage { x: parent.width - width; address: scene.wide ? "loyalty/tray wide" : "loyalty/tray" }
        }
        LoadingView {
            visible: tabs.current === 0
            anchors.fill: parent
            loading: Loyalty.levels
            rows: false
            overArt: true

            BenefitMatrix { anchors.fill: parent }
        }
        Item {
            id: benefits

            readonly property int columns: 4
            readonly property real gap: scene.wide ? Theme.space.card : Theme.space.row
            readonly property real cardWidth: Math.min(240, (tray.width - (scene.wide ? 64 : 32) - (columns - 1) * gap) / columns)

            visible: tabs.current === 1
            x: (tray.width - width) / 2
            y: 32
            width: columns * (cardWidth + gap) - gap
            height: tray.height - 2 * y

            Repeater {
                id: cards
                model: RecordModel { records: Loyalty.benefits; key: "type" }

                Benefit {
                    required property int index
                    readonly property int row: Math.floor(index / benefits.columns)
                    /// Of the last row, which stands in the middle.
                    readonly property int free: Math.max(0, (row + 1) * benefits.columns - cards.count)

                    x: (index % benefits.columns + free / 2) * (width + benefits.gap)
                    y: row * (height + benefits.gap)
                    width: benefits.cardWidth
                    height: (benefits.height - benefits.gap) / 2
                    opacity: record.granted ? 1 : 0.7
                    greyAmount: record.granted ? 0 : 1
                }
            }
        }
    }
    LoyaltyOverview {
        x: scene.aside
        y: 528
        width: tray.width
    }
}
