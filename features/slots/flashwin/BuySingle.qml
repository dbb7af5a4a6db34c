import QtQuick
import Casino.FlashWin
import Casino.GameList
import Casino.Ui

/// One game, for a day or for a week.
Row {
    id: view

    property string game
    /// Seconds until the event ends.
    property int secondsLeft
    readonly property flashWinOptions options: FlashWin.state.optionsOf(game)

    spacing: Theme.space.group

    SimpleGameIcon { id: icon; game: view.game; interactable: false }
    Column {
        width: view.width - icon.width - view.spacing
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.space.card

        Paragraph { width: parent.width; text: Tr.text("flashwin.unlock_one", {slotName: icon.info.title}) }
        Row {
            spacing: Theme.space.card

            PeriodButton { seconds: Math.min(86400, view.secondsLeft); jokers: view.options.day.joker; onClicked: FlashWin.unlock(view.game, "day") }
            PeriodButton { seconds: Math.min(7 * 86400, view.secondsLeft); jokers: view.options.week.joker; onClicked: FlashWin.unlock(view.game, "week") }
        }
    }
}
