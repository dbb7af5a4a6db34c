pragma ComponentBehavior: Bound

import QtQuick
import Casino.FortunasChest
import Casino.Ui

/// The chest beside a game: its stones, one of its tasks, and the way into the opening.
GameTeaserPanel {
    id: panel

    property int currentTask: 0
    readonly property fortunaChest chest: FortunasChest.chest
    readonly property chestControls controls: FortunasChest.controls
    readonly property chestTask task: chest.tasks[currentTask < chest.tasks.length ? currentTask : 0] ?? none
    readonly property var colors: AssetManager.palette("fortunachest")
    property chestTask none

    function turn(steps: int) {
        const count = chest.tasks.length;
        currentTask = count > 0 ? (currentTask + steps + count) % count : 0;
    }
    function begin() {
        currentTask = FortunasChest.taskHere();
        if (chest.tasks.length === 0)
            FortunasChest.askForTasks();
    }

    width: 300
    backdrop: "fortunachest/panel"
    help: "fortunachest/scenes/fortunafaqlayer"
    onVisibleChanged: if (visible) begin()

    TaskText { id: words; task: panel.task }
    Countdown { id: lock; until: panel.chest.lockedUntil }
    Headline {
        width: parent.width - panel.buttonsWidth
        height: 44
        text: Tr.text("fortuna.title")
        color: panel.colors.light
        font.pixelSize: Theme.size.tile
        verticalAlignment: Text.AlignVCenter
    }
    TapPlate {
        id: small
        x: (parent.width - width) / 2
        y: 52
        width: 200
        height: 176
        onTapped: FortunasChest.openMainLayer()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("fortuna.to_the_chest")
        Accessible.onPressAction: small.click()

        SkinableImage { x: 10; width: 180; height: 162; address: panel.chest.art + "/ft_challenge_chest" }
        ChestStones { size: 56; x: 12; y: 132; spacing: 4 }
    }
    Plate {
        look: "pill"
        x: (parent.width - width) / 2
        y: 242
        width: 84
        height: 36

        Caption { anchors.fill: parent; text: panel.chest.completedTasksCount + "/3"; size: Theme.size.title; color: Ink.value }
    }
    Item {
        id: current

        readonly property int taskId: panel.task.id

        y: 284
        width: parent.width
        height: 196
        visible: panel.chest.tasks.length > 0

        IconButton { y: 26; width: 48; glyph: "back"; name: Tr.text("fortuna.previous_task"); onClicked: panel.turn(-1) }
        TaskPicture {
            id: picture
            x: (parent.width - width) / 2
            width: 92
            height: 106
            task: panel.task
            name: words.spoken
            playable: panel.task.startable && panel.task.gameSlug !== "" && !FortunasChest.isPlaying(panel.task.gameSlug)
            onTapped: FortunasChest.startTask(panel.task)
        }
        Tick { visible: panel.task.finished; x: picture.x + picture.width - 24; y: 74; width: 40; height: 40 }
        IconButton {
            x: parent.width - width
            y: 26
            width: 48
            glyph: "next"
            name: Tr.text("fortuna.next_task")
            onClicked: panel.turn(1)
        }
        Row {
            id: wanted
            visible: panel.task.symbol !== ""
            anchors.horizontalCenter: parent.horizontalCenter
            y: 108
            height: 32
            spacing: 6

            Label {
                width: Math.min(implicitWidth, current.width - 38)
                height: 32
                text: words.what
                color: panel.colors.light
                font.pixelSize: Theme.size.text
                verticalAlignment: Text.AlignVCenter
            }
            SkinableImage {
                width: 32
                height: 32
                address: panel.task.symbol
                Accessible.role: Accessible.StaticText
                Accessible.name: panel.task.symbolName
            }
        }
        Label {
            y: wanted.visible ? 140 : 112
            width: parent.width
            height: wanted.visible ? 24 : 50
            text: wanted.visible ? words.where : words.whole.replace("\n", " ")
            color: panel.colors.light
            font.pixelSize: Theme.size.text
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
        Repeater {
            model: [current.taskId] // the next task's progress doesn't grow out of the last one's

            ProgressBar {
                y: 168
                width: current.width
                height: 22
                progress: panel.task.followsLevel ? UserData.levelProgress : panel.task.progress
                showPercent: !panel.task.finished
            }
        }
    }
    Column {
        y: parent.height - height
        width: parent.width
        spacing: Theme.space.row

        Label {
            visible: panel.controls.hint
            width: parent.width
            text: Tr.text("fortuna.hint" + Math.min(2, panel.chest.completedTasksCount)).replace(/\*/g, "")
            color: panel.colors.light
            font.pixelSize: Theme.size.tile
            horizontalAlignment: Text.AlignHCenter
        }
        DefaultButton {
            visible: panel.controls.hint
            width: parent.width
            text: Tr.text("fortuna.to_the_chest")
            onClicked: FortunasChest.openMainLayer()
        }
        TimeLeft {
            visible: panel.controls.timer
            anchors.horizontalCenter: parent.horizontalCenter
            height: 36
            size: Theme.size.text
            text: Tr.text("fortuna.locked_time", {hours: Math.floor(lock.left / 3600), minutes: Math.floor(lock.left % 3600 / 60)})
        }
        DefaultButton {
            visible: panel.controls.joker
            width: parent.width
            kind: DefaultButton.Price
            costs: false
            icon: "icons/joker"
            text: FortunasChest.jokerPriceClaim + " " + Tr.text("joker.open_now")
            onClicked: FortunasChest.openMainLayer()
        }
        DefaultButton {
            visible: panel.controls.free
            width: parent.width
            kind: DefaultButton.Primary
            text: Tr.text("fortuna.open_chest")
            onClicked: FortunasChest.openMainLayer({goto: "open"})
        }
    }
}
