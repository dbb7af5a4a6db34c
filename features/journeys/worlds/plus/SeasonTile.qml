import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// What a pass is for; with one, what the player has of it.
Plate {
    id: tile

    readonly property bool active: JourneyWorlds.plusPassActive
    readonly property plusKeyFactory factory: JourneyWorlds.plusKeyFactory

    look: active ? "best" : "panel"
    width: 262

    Column {
        x: 20
        y: 20
        width: parent.width - 2 * x
        spacing: 12

        Headline {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            text: Tr.text("journey-worlds.season", {season: JourneyWorlds.season.seasonNumber})
        }
        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            address: tile.active ? "journeyworlds/guide/totem plus" : "journeyworlds/guide/totem"
            width: 150
            height: 150
        }
        Paragraph {
            visible: !tile.active
            width: parent.width
            font.pixelSize: Theme.size.tile
            horizontalAlignment: Text.AlignHCenter
            text: Tr.text("journey-worlds.plus_description", {season: JourneyWorlds.season.seasonNumber})
        }
        Repeater {
            model: !tile.active ? [] : [
                {
                    picture: "rewards/journey4pluspass",
                    text: Tr.text("journey-worlds.plus_passes", {passes: JourneyPlus.ownedCount + " / " + JourneyPlus.passes.length})
                },
                {
                    picture: "rewards/journey4pluskeyproduction",
                    text: Tr.text("journey-worlds.factory_per_hour", {value: tile.factory.productionPerHour})
                },
                {
                    picture: "rewards/journey4pluskeysstorage",
                    text: Tr.text("journey-worlds.keys_stored", {value: tile.factory.storageSpace})
                }
            ]

            Plate {
                required property var modelData
                look: "row"
                width: parent?.width ?? 0
                height: 66

                SkinableImage { address: parent.modelData.picture; x: 8; y: 8; width: 50; height: 50 }
                Label { x: 66; width: parent.width - x - 8; height: 66; verticalAlignment: Text.AlignVCenter; text: parent.modelData.text }
            }
        }
    }
    Label {
        x: 16
        y: tile.height - 44
        width: parent.width - 32
        horizontalAlignment: Text.AlignHCenter
        color: Ink.soft
        text: Tr.text("journey-worlds.until", {date: Qt.formatDate(JourneyWorlds.season.end, "dd.MM.yy")})
    }
}
