pragma ComponentBehavior: Bound

import QtQuick
import Casino.Boosters
import Casino.PlusCalendar
import Casino.Ui

/// The calendar beside the game: its leaves, and below them what there is to do at the end.
GameTeaserPanel {
    id: panel

    property bool overClosed: false
    property int told: 0
    readonly property bool seasonOver: PlusCalendar.unlockAllPrice > 0 && !overClosed

    function showToday() {
        list.positionViewAtIndex(PlusCalendar.todayRow, ListView.Center);
    }

    width: 400
    help: `pluscalendar${PlusCalendar.theme}/scenes/HelpScene`
    backdrop: `pluscalendar${PlusCalendar.theme}/panel`
    onOpened: {
        PlusCalendar.requestData();
        showToday();
        settled.start();
    }

    // The list may have its height and its leaves only then.
    Timer { id: settled; interval: 50; onTriggered: panel.showToday() }
    Headline {
        x: 62
        width: parent.width - x - panel.buttonsWidth
        height: 48
        verticalAlignment: Text.AlignVCenter
        text: Tr.text(PlusCalendar.key("title"))
        color: AssetManager.color("pluscalendar/palette/number")
        style: Text.Outline
        styleColor: AssetManager.color("pluscalendar/palette/ink")
    }
    Row {
        y: 58
        width: parent.width
        height: 44
        spacing: Theme.space.row

        DefaultButton {
            width: 150
            height: 44
            kind: DefaultButton.Price
            costs: false
            text: PlusCalendar.ownsPass ? Tr.text(PlusCalendar.key("pass_owned")) : Tr.text(PlusCalendar.key("pass"))
            onClicked: PlusCalendar.showPlusScene()
        }
        DefaultButton { width: 118; height: 44; text: Tr.text(PlusCalendar.key("today")); onClicked: panel.showToday() }
        IconButton {
            visible: Boosters.active
            width: 84
            height: 44
            icon: "icons/bolt"
            name: Tr.text(PlusCalendar.key("booster"))
            onClicked: PlusCalendar.openBoosters()
        }
    }
    ListView {
        id: list
        x: -6
        y: 110
        width: parent.width + 12
        height: parent.height - y - (footer.visible ? 72 : 34)
        clip: true
        topMargin: 10
        spacing: 14
        cacheBuffer: 400
        model: RecordModel { records: PlusCalendar.leaves; key: "number" }
        delegate: GoalLeafItem {
            required property goalLeaf record

            x: 8
            day: record
            onTold: panel.told = day.number
        }
    }
    Label {
        visible: !PlusCalendar.lastGoalOver
        y: parent.height - 26
        width: parent.width
        text: Tr.text(PlusCalendar.key("running"))
        color: AssetManager.color("pluscalendar/palette/number")
        font.pixelSize: Theme.size.small
        horizontalAlignment: Text.AlignHCenter
    }
    Row {
        id: footer
        visible: PlusCalendar.lastGoalOver
        y: parent.height - 60
        width: parent.width
        spacing: Theme.space.row

        IconButton {
            width: 64
            height: 60
            icon: "icons/gift"
            name: Tr.text(PlusCalendar.key("gift"))
            onClicked: list.positionViewAtEnd()
        }
        DefaultButton {
            visible: PlusCalendar.unlocksAll || PlusCalendar.collectsAll
            width: parent.width - 72
            height: 60
            kind: DefaultButton.Primary
            icon: PlusCalendar.unlocksAll ? "icons/joker" : ""
            text: PlusCalendar.unlocksAll ? Tr.text(PlusCalendar.key("unlock_all")) : Tr.text(PlusCalendar.key("collect_all"))
            follows: PlusCalendar.acting
            onClicked: PlusCalendar.unlocksAll ? PlusCalendar.showUnlockAllScene() : PlusCalendar.collectAll()
        }
    }
    LeafDetails {
        y: 56
        width: parent.width
        height: parent.height - y
        visible: panel.told > 0
        day: PlusCalendar.leaf(panel.told)
        onClosed: panel.told = 0
    }
    SeasonOver { anchors.fill: parent; visible: panel.seasonOver; onClosed: panel.overClosed = true }
}
