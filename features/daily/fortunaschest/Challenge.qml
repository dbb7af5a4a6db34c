import QtQuick
import Casino.FortunasChest
import Casino.MagicWheel
import Casino.Ui

/// A task as a wide card. The button in its corner turns it into the question whether to swap it.
Item {
    id: card

    required property chestTask task
    /// The one to go on with: its button calls.
    property bool next: false
    /// The question is open.
    property bool swapTaskView: false
    readonly property bool done: task.progress >= 1
    readonly property bool swappable: FortunasChest.tutorialFinished && !task.finished
    readonly property var colors: AssetManager.palette("fortunachest")
    readonly property real progress: task.followsLevel ? UserData.levelProgress : task.progress

    width: 652
    height: 164
    onSwappableChanged: if (!swappable) swapTaskView = false

    Countdown { id: wait; until: FortunasChest.chest.canChangeTaskAfter }
    TaskText { id: words; task: card.task }

    SkinableImage { address: card.done ? "fortunachest/card done" : "fortunachest/card" }
    SkinableImage { address: "fortunachest/card swap"; opacity: question.opacity; visible: opacity > 0 }

    Item {
        id: description
        anchors.fill: parent
        opacity: card.swapTaskView ? 0 : card.done ? 0.9 : 1
        visible: opacity > 0
        enabled: !card.swapTaskView

        Behavior on opacity { NumberAnimation { duration: Theme.motion.screen } }

        TaskPicture {
            id: picture
            x: 14
            y: 12
            task: card.task
            name: words.spoken
            playable: card.task.startable && (card.task.taskType !== "magic-bonus-wheel" || MagicBonusWheel.collectAble)
                && (!card.task.travels || FortunasChest.canTravel)
            onTapped: FortunasChest.startTask(card.task)
        }
        Headline {
            id: title
            x: 160
            y: 14
            width: Math.min(implicitWidth, 410 - (symbol.visible ? symbol.width + 8 : 0))
            height: words.where ? 38 : 70
            text: words.what
            color: card.colors.light
            font.pixelSize: Theme.size.amount
            fontSizeMode: Text.Fit
            minimumPixelSize: Theme.size.text
            verticalAlignment: Text.AlignVCenter
        }
        SkinableImage {
            id: symbol
            visible: card.task.symbol !== ""
            x: title.x + title.width + 8
            y: 10
            width: 46
            height: 46
            address: card.task.symbol
        }
        Label { x: 160; y: 53; width: 410; text: words.where; color: card.colors.soft }
        ProgressBar {
            visible: !card.done && (card.progress > 0 || !start.visible)
            x: 160
            y: 108
            width: 474
            height: 28
            progress: card.progress
            showPercent: true
            textColor: card.colors.light
        }
        DefaultButton {
            id: start
            visible: picture.playable && card.task.progress === 0
            x: 160
            y: 90
            width: 260
            height: 58
            kind: card.next ? DefaultButton.Primary : DefaultButton.Secondary
            text: Tr.text(card.task.gameSlug ? "fortuna.playbutton" : "fortuna.gobutton")
            onClicked: FortunasChest.startTask(card.task)
        }
        Headline {
            visible: card.done
            x: 160
            y: 104
            text: Tr.text("fortuna.done")
            color: card.colors.done
            font.pixelSize: Theme.size.amount
        }
        Tick { visible: card.done; x: 550; y: 38; width: 84; height: 84 }
        IconButton {
            visible: card.swappable
            x: 582
            y: 16
            width: 54
            icon: "fortunachest/swap"
            name: Tr.text("fortuna.exchange_task")
            onClicked: card.swapTaskView = true
        }
    }
    Item {
        id: question
        anchors.fill: parent
        opacity: card.swapTaskView ? 1 : 0
        visible: opacity > 0
        enabled: card.swapTaskView

        Behavior on opacity { NumberAnimation { duration: Theme.motion.screen } }

        SkinableImage { x: 26; y: 32; width: 96; height: 96; address: "icons/warning" }
        Headline {
            x: 146
            y: 14
            width: 480
            height: 62
            text: wait.running ? `${Tr.text("fortuna.joker_taskswitch_1")}\n${Format.readable(wait.left, 2)}`
                : Tr.text("fortuna.exchange_question")
            color: card.colors.light
            font.pixelSize: Theme.size.title
            fontSizeMode: Text.Fit
            minimumPixelSize: Theme.size.small
            verticalAlignment: Text.AlignVCenter
        }
        Row {
            x: 146
            y: 88
            spacing: Theme.space.tile

            DefaultButton { width: 180; height: 58; text: Tr.text("fortuna.keep"); onClicked: card.swapTaskView = false }
            DefaultButton {
                width: 290
                height: 58
                kind: DefaultButton.Price
                icon: wait.running ? "icons/joker" : ""
                text: wait.running ? Tr.text("fortuna.joker_taskswitch_2") + ": " + FortunasChest.jokerPriceReRoll
                    : Tr.text("fortuna.exchange_task")
                follows: FortunasChest.swapping
                onClicked: FortunasChest.swapTask(card.task.id, wait.running)
            }
        }
    }
    Connections {
        target: FortunasChest.swapping

        function onSucceeded() { card.swapTaskView = false; }
    }
}
