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

    width: 900
    height: 270

    NumberAnimation on shown { running: sheet.visible; to: sheet.stats.starShare; duration: 1100; easing.type: Easing.OutCubic }

    Item {
        objectName: "progress"
        width: 250
        height: 250

        ProgressRing { anchors.fill: parent; thickness: 26; progress: sheet.shown }
        SkinableImage { address: "journeyworlds/general/star-full"; x: 90; y: 46; width: 70; height: 74 }
        Headline { y: 122; width: 250; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 52; color: sheet.ink; text: sheet.stats.percentText }
    }
    Grid {
        x: 290
        y: 14
        columns: 2
        spacing: 16

        InfoBlock { picture: "journeyworlds/general/star-full"; label: Tr.text("journey-worlds.stars"); current: sheet.stats.starsCollected; max: sheet.stats.starsTotal }
        InfoBlock { picture: "journeyworlds/flag"; label: Tr.text("journey-worlds.stops"); current: sheet.stats.nodesUnlocked; max: sheet.stats.nodesTotal }
        InfoBlock { picture: "common/chest"; label: Tr.text("journey-worlds.rewards"); current: sheet.stats.rewardsCollected; max: sheet.stats.rewardsTotal }
        InfoBlock { picture: "journeyworlds/compass icon"; label: Tr.text("journey-worlds.secrets"); current: sheet.stats.secretsCollected; max: sheet.stats.secretsTotal }
    }
}
