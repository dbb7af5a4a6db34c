import QtQuick
import Casino.JackpotJourney
import Casino.Ui

/// A task, in whichever state it is: running, to be collected, or done.
Card {
    id: view

    required property jackpotTask task
    required property int parentNode
    readonly property var prize: RewardHelper.of(task.shownRewards)[0]
    /// A longer text takes another line, and the card grows by it.
    readonly property real more: Math.max(0, words.height - 30)

    best: task.achieved
    height: 122 + more

    SkinableImage {
        visible: view.task.isGoldenSlotUsable && JackpotJourney.hasGoldenSlot
        address: "rewards/goldenslot"
        x: view.width - 46
        y: -8
        width: 46
        height: 46
    }
    Label { id: words; x: 16; y: 10; width: view.width - 32; text: view.task.taskDescription }
    ProgressBar {
        id: bar
        visible: view.task.running
        x: 16
        y: 46 + view.more
        width: view.width - 32
        height: 18
        progress: view.task.share
    }
    DefaultButton {
        visible: view.task.running
        x: 16
        y: 72 + view.more
        width: view.width - 32
        height: 42
        icon: "icons/joker"
        text: Tr.text("jackpotjourney.finish_task", {amount: JackpotJourney.finishTaskPrice})
        follows: JackpotJourney.acting
        onClicked: JackpotJourney.skipTask(view.parentNode, view.task.id)
    }
    RewardPicture { visible: !view.task.running; reward: view.prize ?? null; x: 16; y: 50 + view.more; width: 60; height: 60 }
    SkinableImage {
        visible: !view.task.running && !view.prize
        address: "jackpotjourney/common/star_1"
        x: 16
        y: 50 + view.more
        width: 60
        height: 60
    }
    Amount { visible: !view.task.running && !!view.prize; x: 86; y: 64 + view.more; width: 80; text: view.prize?.amountShort ?? "" }
    DefaultButton {
        visible: view.task.achieved
        x: 172
        y: 54 + view.more
        width: view.width - x - 16
        height: 56
        kind: DefaultButton.Primary
        text: Tr.text("jackpotjourney.milestoneview_collect")
        follows: JackpotJourney.acting
        onClicked: JackpotJourney.collectTask(view.parentNode, view.task.id)
    }
    Tick { visible: view.task.collected; x: view.width - 62; y: 60 + view.more; width: 42; height: 42 }
}
