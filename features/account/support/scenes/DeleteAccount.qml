import QtQuick
import Casino.Support
import Casino.Ui

/// Schedules the deletion of the account, tells the time that is left, and takes it back.
StagePopup {
    id: scene

    property bool justScheduled: false
    readonly property deletionStep step: SupportDesk.stepOf(parameter, justScheduled)
    readonly property string time: step.deletes ? SupportDesk.gracePeriod : countdown.text

    closable: !step.quits && !SupportDesk.deleting.busy
    title: Tr.text(step.deletes ? "delete_account.delete_btn" : "support.deletion")
    text: Array.from(step.textKeys).map(key => Tr.text(key, {time: scene.time})).join("\n\n")
    stage: "support/quiet stage"
    hero: "support/hourglass"
    front: ""
    perks: step.textKeys.length === 1 ? [ // what goes with the account, where the words leave room
        {picture: "icons/chips", amount: UserData.chipsText, text: Tr.text("div.chips", {count: UserData.chipsText})},
        {picture: "icons/joker", amount: UserData.jokersText, text: Tr.text("rewards.joker", {count: UserData.jokersText})},
        {picture: "icons/shining star", text: Tr.text("teaser.level", {level: UserData.level})}
    ] : []
    buttons: DefaultButton {
        kind: scene.step.deletes ? DefaultButton.Danger : scene.step.quits ? DefaultButton.Secondary : DefaultButton.Primary
        costs: scene.step.deletes
        text: Tr.text(scene.step.buttonKey)
        follows: scene.step.deletes ? SupportDesk.deleting : SupportDesk.revoking
        onClicked: SupportDesk.take(scene.step)
    }

    TimeLeft {
        visible: !scene.step.deletes && SupportDesk.deletionPlanned
        size: Theme.size.amount
        text: scene.time

        Countdown { id: countdown; until: SupportDesk.purgeDate }
        Connections { target: SupportDesk.deleting; function onSucceeded() { scene.justScheduled = true; } }
        Connections { target: SupportDesk.revoking; function onSucceeded() { scene.closeScene(); } }
    }
}
