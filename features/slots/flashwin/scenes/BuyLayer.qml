import QtQuick
import Casino.FlashWin
import Casino.GameList
import Casino.Ui

/// Unlocks one game for a day or a week, or all of the event at once.
StagePopup {
    id: scene

    readonly property string game: parameter.game ?? ""
    readonly property flashWinOptions options: FlashWin.state.optionsOf(game)
    readonly property bool all: tabs.current === 1
    readonly property int week: Math.min(7 * 86400, event.left)

    needs: ["game"]
    title: Tr.text("flashwin.title")
    stage: "stages/violet"
    actors: [
        SimpleGameIcon { id: icon; visible: !scene.all; x: 64; y: 92; width: 180; height: 214; game: scene.game; interactable: false },
        BundleStrip { visible: scene.all; x: 12; y: 92; width: 284; height: 214 }
    ]
    front: "flashwin/lightning"
    ribbon: event.running ? Format.readable(event.left, 1) : ""
    Component.onCompleted: FlashWin.fetchMissing()

    Countdown { id: event; until: FlashWin.state.expired }
    Tabs {
        id: tabs
        width: parent.width
        model: [Tr.text("flashwin.one"), Tr.text("flashwin.all")]
    }
    Paragraph {
        width: parent.width
        height: 62
        text: scene.all ? Tr.text("flashwin.unlock_all", {amount: FlashWin.games.length}) : Tr.text("flashwin.unlock_one", {slotName: icon.info.title})
        font.pixelSize: Theme.size.tile
    }
    Row {
        id: offers
        width: parent.width
        spacing: Theme.space.tile

        readonly property real half: (width - spacing) / 2

        PeriodButton { visible: !scene.all; width: offers.half; picture: "flashwin/day"; seconds: Math.min(86400, event.left); jokers: scene.options.day.joker; onClicked: FlashWin.unlock(scene.game, "day") }
        PeriodButton { visible: !scene.all; width: offers.half; picture: "flashwin/week"; seconds: scene.week; jokers: scene.options.week.joker; onClicked: FlashWin.unlock(scene.game, "week") }
        PeriodButton { visible: scene.all; width: offers.width; picture: "flashwin/week"; seconds: scene.week; jokers: FlashWin.state.bundleCosts.joker; onClicked: FlashWin.unlock(scene.game, "bundle") }
    }
}
