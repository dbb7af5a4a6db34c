import Casino.LevelRoadmap
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Orchid
    title: Tr.text("levelroadmap.title")
    line: LevelRoadmap.waiting.level > 0 ? Tr.text("levelroadmap.waits")
        : LevelRoadmap.next.level > 0 ? Tr.text("levelroadmap.next", {level: LevelRoadmap.next.level, name: LevelRoadmap.next.name})
        : Tr.text("levelroadmap.complete")
    brief: LevelRoadmap.waiting.level > 0 ? Tr.text("levelroadmap.collect")
        : LevelRoadmap.next.level > 0 ? Tr.text("levelroadmap.level", {level: LevelRoadmap.next.level}) : Tr.text("levelroadmap.complete")
    claimable: LevelRoadmap.waiting.level > 0
    picture: "levelroadmap/icon"
    onClicked: if (!locked) LevelRoadmap.openFromTile()
}
