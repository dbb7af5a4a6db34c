import Casino.GameList
import Casino.GoldenSlot
import Casino.Ui

/// A golden game of the player: a tap starts it. It isn't there while none is golden.
SimpleGameIcon {
    game: GoldenSlot.goldenGame
    visible: game !== ""

    Plate { look: "golden tile"; z: -1; anchors.fill: parent; anchors.margins: -4 }
}
