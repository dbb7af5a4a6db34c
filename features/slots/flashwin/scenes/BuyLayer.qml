import QtQuick
import Casino.FlashWin
import Casino.Ui

PopupScene {
    id: scene

    readonly property string game: parameter.game ?? ""

    needs: ["game"]
    title: Tr.text("flashwin.title")
    panelWidth: 680

    Countdown { id: event; until: FlashWin.state.expired }
    Row {
        spacing: Theme.space.card

        Tabs {
            id: tabs
            width: 380
            model: [Tr.text("flashwin.one"), Tr.text("flashwin.all")]
        }
        TimeLeft { anchors.verticalCenter: parent.verticalCenter; text: Format.readable(event.left, 1); size: Theme.size.text }
    }
    BuySingle { visible: tabs.current === 0; width: parent.width; game: scene.game; secondsLeft: event.left }
    BuyBundle { visible: tabs.current === 1; width: parent.width; game: scene.game; secondsLeft: event.left }
}
