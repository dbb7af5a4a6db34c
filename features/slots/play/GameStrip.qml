import QtQuick
import Casino.FeatureBar
import Casino.Play
import Casino.Ui

/// The strip above the page: the game's sign in the middle, and beside it the way to all features and two of them.
Item {
    id: strip

    /// The same for all of a game's signs, so that nothing beside them moves when they take turns.
    readonly property real middle: ownSigns.count > 0 || jackpots.hasSign ? 500 : 0
    readonly property real side: (width - middle) / 2 - Theme.space.row
    readonly property real buttonRoom: events.width + Theme.space.tile

    function slotWidth(room: real): real {
        return room >= 180 ? Math.min(260, room) : Theme.measure.close;
    }

    height: 56

    EventsButton { id: events; y: 4 }
    TeaserSlot {
        name: "left"
        inGame: true
        visible: taken && strip.side - strip.buttonRoom >= width
        x: strip.buttonRoom
        anchors.bottom: parent.bottom // a skin may hang something from the top bar
        width: strip.slotWidth(strip.side - strip.buttonRoom)
        height: Math.min(width, 48)
    }
    TeaserSlot {
        name: "right"
        inGame: true
        visible: taken && strip.side >= width
        x: strip.width - width
        anchors.bottom: parent.bottom // a skin may hang something from the top bar
        width: strip.slotWidth(strip.side)
        height: Math.min(width, 48)
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 12
        transformOrigin: Item.Bottom
        scale: Math.min(1, Math.min(strip.middle, strip.width - 2 * strip.buttonRoom) / Math.max(1, width))

        Place { id: ownSigns; name: "game sign" }
        Row {
            visible: ownSigns.count === 0

            Place {
                id: ownRows
                name: "jackpot row"
                only: PlayScene.jackpotKind
                given: ({game: PlayScene.game, jackpotIndex: 0, bet: PlayScene.bet})
            }
            JackpotBar {
                id: jackpots
                visible: hasSign && ownRows.count === 0
            }
        }
    }
}
