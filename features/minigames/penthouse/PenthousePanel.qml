import QtQuick
import Casino.Penthouse
import Casino.Ui

/// The lift beside the game.
GameTeaserPanel {
    id: panel

    width: 340
    backdrop: "penthouseparty/tower"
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

        PenthouseDesk { floor: tower.shown; busy: tower.moving }
    }
    IconButton {
        x: 10 - Theme.space.inner
        y: 12 - Theme.space.inner
        width: Theme.measure.small
        height: width
        glyph: "help"
        name: Tr.text("div.help")
        onClicked: PenthouseParty.openInfo()
    }
    Lettering {
        x: (panel.width - width) / 2 - Theme.space.inner
        y: 18 - Theme.space.inner
        width: Math.min(implicitWidth, 210)
        look: "moon"
        size: 34
        text: Theme.buttonText(Tr.text("penthouseparty.title"))
    }
}
