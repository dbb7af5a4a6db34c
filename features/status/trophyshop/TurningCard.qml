import QtQuick

/// A card of a shop. It turns to its description, to the question before it is bought, or to the rank that it asks for.
Item {
    id: card

    enum Side { Front, Info, Buy, Rank }

    /// What stands on it.
    property alias faces: holder.data
    readonly property alias holder: holder
    property alias angle: swing.angle
    /// The side that it shows or is turning to, and the one that is seen.
    property int side: TurningCard.Front
    property int seen: TurningCard.Front
    readonly property alias turning: turn.running

    /// Only one card waits with its question.
    signal buySideWanted
    /// The card begins to turn: there is a sound to it.
    signal turned

    function turnTo(wanted: int) {
        side = wanted;
        turn.restart();
    }
    function showSide() {
        seen = side;
    }
    function leaveBuySide() {
        if (side === TurningCard.Buy)
            turnTo(TurningCard.Front);
    }

    Item {
        id: holder
        width: card.width
        height: card.height
        opacity: 0
        transform: Rotation { id: swing; origin { x: card.width / 2; y: card.height / 2 } axis { x: 0; y: 1; z: 0 } }
    }
    SequentialAnimation {
        id: turn

        ScriptAction { script: card.turned() }
        NumberAnimation { target: swing; property: "angle"; to: 90; duration: 250; easing.type: Easing.InQuad }
        ScriptAction { script: card.showSide() }
        NumberAnimation { target: swing; property: "angle"; from: -90; to: 0; duration: 250; easing.type: Easing.OutQuad }
    }
}
