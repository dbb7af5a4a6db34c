import QtQuick
import Casino.Penthouse
import Casino.Ui

/// The lift beside the game.
GameTeaserPanel {
    id: panel

    width: 340
    backdrop: "penthouseparty/tower"
    opensHelp: true
    onHelpWanted: PenthouseParty.openInfo()
    onOpened: PenthouseParty.sendInitRequest()

    Connections {
        target: PenthouseParty
        function onHappened(news) {
            tower.follow(news);
        }
    }
    PenthouseTower {
        id: tower
        x: -Theme.space.inner
        y: (panel.height - height) / 2 - Theme.space.inner

        PenthouseDesk { floor: tower.shown; busy: tower.moving; falls: tower.falls; fall: tower.fall }
    }
    Lettering {
        width: Math.min(implicitWidth, panel.width - panel.buttonsWidth - 30)
        look: "moon"
        size: 34
        text: Theme.buttonText(Tr.text("penthouseparty.title"))
    }
}
