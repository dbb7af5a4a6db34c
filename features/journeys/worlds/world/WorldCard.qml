import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// A world among the others: how far the player is there, or what it waits for.
Card {
    id: card

    required property worldData world
    /// The name of the one before it.
    property string previousWorld
    readonly property bool closed: world.locked || world.waits
    readonly property int season: ({"world-jungle": 2, "world-ice": 3})[world.worldSlug] ?? 0
    readonly property bool here: world.worldSlug === JourneyWorlds.activeWorld.worldSlug

    readonly property var art: bundle.contents

    signal selected

    best: here
    width: 272
    height: 214

    DlcBundle { id: bundle; address: "journeyworlds/worlds/" + card.world.worldSlug }
    Image {
        source: card.art["thumbnail"] ?? ""
        x: 8
        y: 8
        width: 256
        height: 92
        opacity: card.closed ? 0.45 : 1
        asynchronous: true
    }
    SkinableImage { visible: card.closed; address: "icons/lock"; x: 104; y: 20; width: 64; height: 64 }
    Headline {
        x: 14
        y: 101
        width: parent.width - 2 * x
        height: 42
        text: card.world.worldName
        fontSizeMode: Text.Fit
        minimumPixelSize: Theme.size.small
        maximumLineCount: 2
        lineHeight: 0.85
        verticalAlignment: Text.AlignVCenter
        horizontalAlignment: Text.AlignHCenter
    }
    Row {
        visible: !card.closed
        x: 14
        y: 150
        spacing: 4
        SkinableImage { address: "journeyworlds/general/star-full"; width: 26; height: 26 }
        Caption { height: 26; text: card.world.stars; size: Theme.size.text; color: Ink.value }
    }
    Label {
        x: 14
        y: card.closed ? 142 : 176
        width: (card.closed ? card.width : 126) - (card.closed ? 2 * x : 0)
        font.pixelSize: Theme.size.small
        color: Ink.soft
        horizontalAlignment: card.closed ? Text.AlignHCenter : Text.AlignLeft
        text: card.world.locked
            ? (card.season > 0 ? Tr.text("journey-worlds.season", {season: card.season}) : Tr.text("journey-worlds.coming_soon"))
            : card.world.waits ? Tr.text("journey-worlds.world_card_locked_until", {worldName: card.previousWorld})
            : Tr.text("journey-worlds.world_card_percent_finished", {amount: card.world.percent})
    }
    DefaultButton {
        visible: !card.closed
        kind: DefaultButton.Primary
        x: 142
        y: 146
        width: 118
        text: card.world.complete ? Tr.text("journey-worlds.view")
            : card.here && JourneyWorlds.journeyStarted ? Tr.text("journey-worlds.continue")
            : Tr.text("journey-worlds.world_card_play")
        name: text + ", " + card.world.worldName
        onClicked: card.selected()
    }
}
