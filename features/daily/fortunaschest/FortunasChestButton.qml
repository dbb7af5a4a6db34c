import Casino.FortunasChest
import Casino.Ui

/// The chest as a button of a bar, with its stones and how many of them shine.
TeaserTile {
    readonly property string labelText: FortunasChest.chest.completedTasksCount + "/3"

    tone: TeaserTile.Sea
    title: Tr.text("fortuna.title")
    line: Tr.text("fortuna.tasks_done", {amount: labelText})
    brief: FortunasChest.hasNotification ? Tr.text("fortuna.open") : labelText
    claimable: FortunasChest.hasNotification
    amount: labelText
    picture: "fortunachest/icons/chest " + FortunasChest.chest.completedTasksCount
    onClicked: if (!locked) ScenesManager.showOverlayScene("fortunachest/fortunaschest")
}
