import Casino.JourneyWorlds
import Casino.Ui

/// The pieces of the treasure map that the player has found.
Balance {
    objectName: "treasure-map"
    name: Tr.text("journey-worlds.map_pieces")
    icon: "journeyworlds/map pieces"
    isValue: false
    amount: JourneyWorlds.treasureMapData.collectedPieces + "/" + JourneyWorlds.treasureMapData.totalPieces
    implicitWidth: 124
}
