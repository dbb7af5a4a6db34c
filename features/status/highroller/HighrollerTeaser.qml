import Casino.Highroller
import Casino.Ui

/// The way to the status; for those who have it, the way to the lounge.
TeaserTile {
    tone: TeaserTile.Sun
    title: Tr.text("highroller.title")
    picture: "highroller/crest"
    line: Highroller.isPlayerHighroller ? Tr.text("highroller.to_lounge") : Highroller.tilePoints
    brief: Highroller.isPlayerHighroller ? Tr.text("highroller.to_lounge") : title
    claimable: Highroller.isPlayerHighroller
    progress: face === "BoothTile.qml" ? -1 : Highroller.progress // there the points themselves stand in its place
    progressLabel: small || Highroller.tilePoints.length > 13 ? "" : Highroller.tilePoints
    time: ""
    onClicked: if (!locked) Highroller.openMainScene()
}
