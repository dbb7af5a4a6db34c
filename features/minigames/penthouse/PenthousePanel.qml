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
    Lettering {
        width: Math.min(implicitWidth, panel.width - panel.buttonsWidth - helpButton.width - 46)
        look: "moon"
        size: 34
        text: Theme.buttonText(Tr.text("penthouseparty.title"))
    }
    IconButton {
        id: helpButton
        x: parent.width - panel.buttonsWidth - width + Theme.space.row - 8
        y: Theme.space.tile - Theme.space.inner
        width: Theme.measure.small
        height: width
        touch: width + Theme.space.tile
        glyph: "help"
        name: Tr.text("div.help")
        onClicked: PenthouseParty.openInfo()
    }
}
