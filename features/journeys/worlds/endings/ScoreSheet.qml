pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// How the journey went, on parchment: a ring of stars, and four counters.
Item {
    id: sheet

    property journeyStatsOverview stats: JourneyEndings.stats
    readonly property color ink: AssetManager.color("journeyworlds/palette/parchmentInk")
    property real shown

    width: 860
    height: 294

    NumberAnimation on shown { running: sheet.visible; to: sheet.stats.starShare; duration: 1100; easing.type: Easing.OutCubic }

    Item {
        objectName: "progress"
        width: 290
        height: 294

        SkinableImage { address: "journeyworlds/endings/ring" }
        ProgressRing {
            x: 19
            y: 19
            width: 252
            height: 252
            thickness: 20
            grooved: true
            progress: sheet.shown
        }
        SkinableImage { address: "journeyworlds/general/star-full"; x: 99; y: 52; width: 92; height: 99 }
        Headline {
            y: 148
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 58
            color: sheet.ink
            text: sheet.stats.percentText
        }
    }
    Grid {
        x: 342
        columns: 2
        spacing: 18

        InfoBlock {
            picture: "journeyworlds/general/star-full"
            label: Tr.text("journey-worlds.stars")
            current: sheet.stats.starsCollected
            max: sheet.stats.starsTotal
        }
        InfoBlock {
            picture: "journeyworlds/flag"
            label: Tr.text("journey-worlds.stops")
            current: sheet.stats.nodesUnlocked
            max: sheet.stats.nodesTotal
        }
        InfoBlock {
            picture: "common/chest"
            label: Tr.text("journey-worlds.rewards")
            current: sheet.stats.rewardsCollected
            max: sheet.stats.rewardsTotal
        }
        InfoBlock {
            picture: "journeyworlds/compass icon"
            label: Tr.text("journey-worlds.secrets")
            current: sheet.stats.secretsCollected
            max: sheet.stats.secretsTotal
        }
    }
}
