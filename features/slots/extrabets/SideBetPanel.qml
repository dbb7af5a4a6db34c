import QtQuick
import Casino.ExtraBets
import Casino.Ui

/// A small machine beside the game: one window whirls with each round, then a prize or nothing drops in.
GameTeaserPanel {
    id: panel

    help: "extrabets/scenes/infolayer"

    Headline {
        id: title
        width: parent.width - panel.buttonsWidth
        text: Tr.text("extrabets.title")
    }
    SkinableImage {
        id: machine
        anchors.horizontalCenter: parent.horizontalCenter
        y: 58
        width: 236
        height: 270
        address: ExtraBets.betActive ? "extrabets/machine on" : "extrabets/machine"

        SideBetWindow {
            x: 47
            y: 84
            width: 142
            height: 122
        }
    }
    Row {
        id: toggle
        anchors.horizontalCenter: parent.horizontalCenter
        y: machine.y + machine.height + 16
        height: 44
        spacing: Theme.space.inner

        Label {
            anchors.verticalCenter: parent.verticalCenter
            text: Tr.text(ExtraBets.betActive ? "extrabets.on" : "extrabets.off")
            color: ExtraBets.betActive ? Ink.done : Ink.soft
            font.pixelSize: Theme.size.tile
        }
        ToggleSlider {
            id: power
            anchors.verticalCenter: parent.verticalCenter
            name: Tr.text("extrabets.switch")
            costs: !isOn
            onToggled: on => ExtraBets.setBetActive(on)

            Binding on isOn { value: ExtraBets.betActive }
        }
    }
    Label {
        id: caption
        y: toggle.y + toggle.height + 16
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        text: Tr.text("extrabets.bet")
        color: Ink.soft
    }
    Row {
        id: stepper
        anchors.horizontalCenter: parent.horizontalCenter
        y: caption.y + 30
        spacing: Theme.space.tile

        IconButton {
            glyph: "minus"
            name: Tr.text("extrabets.less")
            disabled: !ExtraBets.canDecrease
            onClicked: ExtraBets.decreaseBetSize()
        }
        Well {
            width: 112
            height: Theme.measure.close

            Accessible.role: Accessible.StaticText
            Accessible.name: Tr.text("extrabets.bet") + " " + ExtraBets.betSize

            Caption {
                anchors.centerIn: parent
                width: Math.min(implicitWidth, parent.width - 12)
                text: ExtraBets.betSize || "–"
                size: Theme.size.popup
                color: Ink.value
            }
        }
        IconButton {
            glyph: "plus"
            name: Tr.text("extrabets.more")
            disabled: !ExtraBets.canIncrease
            onClicked: ExtraBets.increaseBetSize()
        }
    }
    DefaultButton {
        visible: ExtraBets.lacksChips
        anchors.bottom: parent.bottom
        width: parent.width
        kind: DefaultButton.Danger
        disabled: !PlayerLinks.canBuy
        text: Tr.text("extrabets.no_chips")
        onClicked: ExtraBets.openShop()
    }
    DefaultButton {
        visible: !ExtraBets.lacksChips
        anchors.bottom: parent.bottom
        width: parent.width
        text: Tr.text("extrabets.history")
        onClicked: ScenesManager.showOverlayScene("extrabets/scenes/historylayer")
    }
}
