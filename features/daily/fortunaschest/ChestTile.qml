import Casino.FortunasChest
import Casino.Ui

TeaserTile {
    readonly property string count: FortunasChest.chest.completedTasksCount + "/3"

    tone: TeaserTile.Sea
    title: Tr.text("fortuna.title")
    line: claimable ? Tr.text(FortunasChest.controls.free ? "fortuna.ready" : "fortuna.full")
        : Tr.text("fortuna.tasks_done", {amount: count})
    brief: claimable ? Tr.text("fortuna.open") : count
    claimable: FortunasChest.hasNotification
    picture: "fortunachest/icons/chest " + FortunasChest.chest.completedTasksCount
    progress: FortunasChest.chest.progressInPercent / 100
    progressLabel: count
    onClicked: {
        if (!locked && teaser.type !== TeaserType.Tab)
            FortunasChest.openFromTile();
    }
}
