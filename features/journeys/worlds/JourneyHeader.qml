import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The head of the journey's screens: where one is, and what one has.
Item {
    id: header

    property string title
    property bool hasBack: true
    property bool closable: true

    signal back
    signal close

    readonly property real edge: Theme.space.edge + Stage.notch
    readonly property bool narrow: width < 1200

    width: parent?.width ?? 0
    height: 110

    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: AssetManager.color("journeyworlds/palette/headShade") }
            GradientStop { position: 1; color: Qt.alpha(AssetManager.color("journeyworlds/palette/headShade"), 0) }
        }
    }
    IconButton {
        id: backButton
        objectName: "back-btn"
        visible: header.hasBack
        glyph: "back"
        name: Tr.text("journey-worlds.back")
        x: header.edge
        y: 12
        onClicked: header.back()
    }
    Lettering {
        id: lettering
        look: "gold"
        text: Theme.buttonText(header.title)
        size: Theme.size.screen
        x: header.hasBack ? backButton.x + backButton.width + 10 : header.edge
        y: header.narrow ? 12 : 16 // dots stand out above capitals
        width: Math.min(implicitWidth, tools.x - x - Theme.space.group)
    }
    Row {
        x: lettering.x + 2
        y: header.narrow ? 64 : 74
        spacing: header.narrow ? Theme.space.group : Theme.space.row

        SeasonPlank { anchors.verticalCenter: parent.verticalCenter }
        BetaTag { anchors.verticalCenter: parent.verticalCenter }
        // A tablet has no room for these beside the others.
        TreasureMapPieces { visible: header.narrow; height: 38; width: 108; anchors.verticalCenter: parent.verticalCenter }
        OverloadBar { visible: header.narrow; scale: 0.84; transformOrigin: Item.Left; anchors.verticalCenter: parent.verticalCenter }
    }
    Caption {
        x: tools.x + keys.x
        y: tools.y + keys.y + keys.height
        width: keys.width
        height: 20
        text: keys.words
        color: AssetManager.color("journeyworlds/palette/tabInk")
        size: Theme.size.least
    }
    Row {
        id: tools
        x: header.width - width - header.edge
        y: 12
        height: Theme.measure.close
        spacing: header.narrow ? Theme.space.tile : 20

        KeyWallet { id: keys; anchors.verticalCenter: parent.verticalCenter }
        TreasureMapPieces { visible: !header.narrow; anchors.verticalCenter: parent.verticalCenter }
        OverloadBar { visible: !header.narrow; anchors.verticalCenter: parent.verticalCenter }
        OpenPlusShopButton { width: 100 }
        IconButton {
            icon: JourneyWorlds.audio.muted ? "journeyworlds/sound off" : "icons/volume"
            name: Tr.text(JourneyWorlds.audio.muted ? "journey-worlds.sound_on" : "journey-worlds.sound_off")
            onClicked: JourneyWorlds.audio.muted = !JourneyWorlds.audio.muted
        }
        IconButton {
            objectName: "help-btn"
            glyph: "help"
            name: Tr.text("div.help")
            onClicked: JourneyScenes.open(JourneyScenes.Help)
        }
        IconButton {
            visible: header.closable
            glyph: "close"
            name: Tr.text("div.close")
            onClicked: header.close()
        }
    }
}
