import Casino.LevelRoadmap
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Orchid
    title: Tr.text("levelroadmap.title")
    line: LevelRoadmap.next.level > 0 ? Tr.text("levelroadmap.next", {level: LevelRoadmap.next.level, name: LevelRoadmap.next.name})
        : Tr.text("levelroadmap.complete")
    brief: LevelRoadmap.next.level > 0 ? Tr.text("levelroadmap.level", {level: LevelRoadmap.next.level}) : Tr.text("levelroadmap.complete")
    picture: "levelroadmap/icon"
    onClicked: if (!locked) LevelRoadmap.openFromTile()
}
