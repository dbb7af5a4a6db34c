import QtQuick
import Casino.Highroller
import Casino.Ui

/// How far the player is from the status, or how long it lasts, and what it opens.
StagePopup {
    id: scene

    property bool ended: false

    Component.onCompleted: ended = Highroller.hearOfEnd()
    title: Tr.text(
        Highroller.isPlayerHighroller ? "highroller.info_title_active"
            : ended ? "highroller.info_title_ended"
            : "highroller.info_title"
    )
    text: Highroller.isPlayerHighroller ? Tr.text("highroller.info_active", {requiredPoints: Highroller.requiredPoints})
        : Tr.text(
            ended ? "highroller.info_ended" : Highroller.active ? "highroller.info_inactive" : "highroller.info_locked",
            {requiredPoints: Highroller.requiredPoints, level: Highroller.unlockLevel}
        )
    stage: "highroller/stage"
    hero: "highroller/crest"
    ribbon: Highroller.isPlayerHighroller && countdown.running ? Format.readable(countdown.left, 1) : ""
    perks: [
        {picture: "highroller/games", text: Tr.text("highroller.perk_games")},
        {picture: "highroller/gift", text: Tr.text("highroller.perk_gift")},
        {picture: "highroller/duel", text: Tr.text("highroller.perk_duel")}
    ]
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.got_it"); onClicked: scene.closeScene() }

    Countdown { id: countdown; until: Highroller.until }
    Item {
        width: parent.width
        height: 26

        Amount { id: points; width: 170; height: parent.height; text: Highroller.points; verticalAlignment: Text.AlignVCenter }
        ProgressBar { x: points.width + 10; y: 4; width: parent.width - x; height: 18; progress: Highroller.progress }
    }
}
