pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotJourney
import Casino.MapKit
import Casino.Ui

/// The chart beside the game: its stops, their tasks, and what lies on the way.
GameTeaserPanel {
    id: panel

    readonly property color ink: AssetManager.color("jackpotjourney/palette/ink")

    width: 400
    help: "jackpotjourney/scenes/jackpotjourneyhelp"
    backdrop: "jackpotjourney/panel"
    onOpened: journey.activate()

    JackpotPanel {
        id: journey
        onTreasureWanted: ScenesManager.showPopupScene("jackpotjourney/scenes/jackpotjourneytreasure")
    }
    Row {
        x: 2
        spacing: Theme.space.tile

        IconButton {
            visible: journey.view === JackpotPanel.TaskView || journey.view === JackpotPanel.MilestoneView
            glyph: "back"
            name: Tr.text("jackpotjourney.back")
            width: Theme.measure.small
            height: width
            onClicked: journey.showMap()
        }
        JackpotJourneyMiniButton { }
    }
    TimeLeft {
        visible: countdown.running && JackpotJourney.underWay && !JackpotJourney.collectable
        x: 2
        y: 56
        text: countdown.text
        size: Theme.size.text
        urgent: countdown.left < 60

        Countdown { id: countdown; until: JackpotJourney.end }
    }

    // no journey
    Column {
        visible: journey.view === JackpotPanel.StartView
        anchors.centerIn: parent
        width: parent.width - 40
        spacing: Theme.space.card

        SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; address: "jackpotjourney/chart"; width: 300; height: 300 }
        Headline {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            color: panel.ink
            font.pixelSize: Theme.size.popup
            text: Tr.text("jackpotjourney.title")
        }
        Paragraph {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            color: panel.ink
            font.pixelSize: Theme.size.tile
            text: Tr.text("jackpotjourney.tile_line")
        }
        DefaultButton {
            width: parent.width
            height: Theme.measure.hero
            kind: DefaultButton.Primary
            text: Tr.text("jackpotjourney.choose")
            onClicked: JackpotJourney.showMapSelection()
        }
    }

    // the chart
    Item {
        id: chart
        visible: journey.view === JackpotPanel.MapView
        y: 100
        width: 360
        height: 560
        anchors.horizontalCenter: parent.horizontalCenter
        transformOrigin: Item.Top
        scale: Math.min(1, (parent.height - y) / height)

        Image {
            anchors.fill: parent
            source: journey.ground
            asynchronous: true
            opacity: status === Image.Ready ? 1 : 0

            Behavior on opacity { NumberAnimation { duration: 500 } }
        }
        Repeater {
            model: RecordModel { records: journey.paths; key: "key" }
            MapDashes { required property mapPath record; path: record }
        }
        Repeater {
            model: RecordModel { records: journey.stops; key: "number" }
            JackpotNodeView {
                required property jackpotStop record
                stop: record
                onTapped: journey.select(record.number)
            }
        }
    }

    // the tasks of a stop
    Item {
        visible: journey.view === JackpotPanel.TaskView
        y: 100
        width: parent.width
        height: parent.height - y

        Row {
            id: head
            spacing: Theme.space.card

            SkinableImage { visible: journey.node.kind === "video"; address: "jackpotjourney/common/video"; width: 84; height: 84 }
            RemoteImage {
                visible: journey.node.kind === "game"
                url: journey.node.kind === "game" ? JackpotJourney.pictureOf(journey.node.gameSlug) : ""
                width: 84
                height: 84
            }
            Column {
                width: 230
                spacing: 8
                Headline {
                    width: parent.width
                    color: panel.ink
                    text: journey.node.kind === "video" ? Tr.text("jackpotjourney.video") : JackpotJourney.nameOf(journey.node.gameSlug)
                }
                DefaultButton {
                    visible: journey.startable
                    width: parent.width
                    height: 56
                    kind: DefaultButton.Primary
                    text: Tr.text(journey.node.kind === "video" ? "jackpotjourney.watch" : "jackpotjourney.mapselection_playnow")
                    onClicked: journey.startTask()
                }
            }
        }
        Flickable {
            id: list
            y: head.height
            width: parent.width
            height: parent.height - y
            contentHeight: tasks.height + 2 * tasks.y
            interactive: contentHeight > height
            clip: interactive
            boundsBehavior: Flickable.StopAtBounds

            ScrollMark { list: list }
            Column {
                id: tasks
                y: 8
                width: parent.width
                spacing: 8

                Repeater {
                    model: RecordModel { records: journey.tasks; key: "id" }

                    TaskView {
                        required property jackpotTask record
                        task: record
                        parentNode: journey.node.index
                        width: parent?.width ?? 0
                    }
                }
            }
        }
    }

    // a reward on the way
    Column {
        visible: journey.view === JackpotPanel.MilestoneView
        anchors.centerIn: parent
        width: parent.width - 40
        spacing: Theme.space.card

        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            address: "jackpotjourney/common/coinstack"
            width: 220
            height: 220
        }
        Amount {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 44
            color: panel.ink
            text: RewardHelper.of(journey.node.rewards)[0]?.amountText ?? ""
        }
        DefaultButton {
            width: parent.width
            kind: DefaultButton.Primary
            disabled: !journey.node.running
            text: Tr.text("jackpotjourney.milestoneview_collect")
            follows: JackpotJourney.acting
            onClicked: {
                JackpotJourney.collectNode(journey.node.index);
                journey.showMap();
            }
        }
    }
}
