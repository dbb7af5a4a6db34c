import Casino.Achievements
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Sea
    title: Tr.text("achievements.title")
    line: Achievements.known ? Tr.text(Achievements.rankKey(Achievements.user.rank), {number: Achievements.user.rank}) : "- / -"
    progress: Achievements.known ? Achievements.user.progress : 0
    progressLabel: Achievements.known ? Achievements.user.way : "- / -"
    picture: "achievements/icon"
    onClicked: if (!locked) Achievements.openMainScene()
}
