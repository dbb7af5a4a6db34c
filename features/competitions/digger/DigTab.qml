import Casino.Digger
import Casino.Ui

/// Follows the dig while its panel is closed: the stage and the shovels.
TeaserTile {
    tone: TeaserTile.Sun
    title: Tr.text("dinodigger.title")
    picture: "dinodigger/tile"
    line: Digger.tabStages === "" ? "" : Tr.text("dinodigger.tab", {stage: Digger.tabStages, shovels: Digger.tabShovels})
    brief: Digger.tabShovels || title
    time: Digger.tabStages
    badge: Digger.tabBadge ? "!" : ""
}
