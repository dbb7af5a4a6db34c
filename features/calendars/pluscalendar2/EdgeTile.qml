pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The tiles beside the days: what the season is about, its end, and its chest.
TapPlate {
    id: tile

    property seasonDay day
    required property SeasonCalendar calendar
    readonly property bool isFirst: day.kind === SeasonKind.First
    readonly property bool isEnd: day.kind === SeasonKind.End
    readonly property bool isChest: day.kind === SeasonKind.Chest
    readonly property string word: Tr.text(isFirst ? calendar.titleKey : isEnd ? "pluscalendar2.season_bonus" : "pluscalendar2.chest")

    width: 208
    height: 420
    interactable: !isFirst
    animate: false
    onTapped: isEnd ? PlusCalendar2.show("seasonbonusscene2", calendar.slug) : PlusCalendar2.show("overchargescene2", calendar.slug)

    Accessible.role: isFirst ? Accessible.StaticText : Accessible.Button
    Accessible.name: word
    Accessible.onPressAction: tile.click()

    SkinableImage {
        x: -14
        y: -12
        width: 236
        height: 470
        address: `pluscalendar2/${tile.calendar.theme}/tile` + (tile.isEnd ? " today" : "")
    }
    Headline {
        x: 14
        y: 18
        width: parent.width - 28
        text: tile.word
        color: AssetManager.color("pluscalendar2/palette/gold")
        horizontalAlignment: Text.AlignHCenter
    }
    SkinableImage { visible: !tile.isChest; x: 16; y: 84; width: 176; height: 176; address: `pluscalendar2/${tile.calendar.theme}/hero` }
    Repeater {
        model: tile.isChest ? 1 : 0

        ChestPicture { x: 14; y: 90; width: 180; height: 166; calendar: tile.calendar }
    }
    SlotGift {
        visible: !tile.isChest
        x: 14
        y: 260
        width: 180
        height: 96
        reward: tile.day.free
        tier: "ultimate"
        taken: tile.isEnd && tile.day.freeTaken && !tile.day.rewardsWait
    }
    ProgressBar {
        visible: !tile.isFirst
        x: 18
        y: tile.isChest ? 288 : 366
        width: 108
        height: 28
        progress: tile.isChest ? tile.calendar.chestProgress : tile.calendar.seasonProgress
    }
    Caption {
        visible: !tile.isFirst
        x: 128
        y: tile.isChest ? 288 : 366
        width: 66
        height: 28
        text: tile.isChest ? Math.floor(tile.calendar.chestProgress * 100 + 0.001) + "%" : tile.calendar.seasonLabel
        size: 21
        color: AssetManager.color("pluscalendar2/palette/gold")
    }
    Label {
        visible: tile.isFirst
        x: 14
        y: 360
        width: parent.width - 28
        text: Tr.text("pluscalendar2.first_tile", {days: tile.calendar.daysTotal})
        font.pixelSize: Theme.size.small
        color: AssetManager.color("pluscalendar2/palette/light")
        horizontalAlignment: Text.AlignHCenter
    }
    Badge { x: tile.width - width * 0.7; y: -height * 0.3; size: Theme.size.text; text: tile.isEnd && tile.day.collectable ? "1" : "" }
}
