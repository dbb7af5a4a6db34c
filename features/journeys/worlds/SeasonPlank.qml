import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// Which season it is.
Plate {
    look: "pill"
    implicitWidth: Math.ceil(label.implicitWidth) + 24
    implicitHeight: 30

    Caption {
        id: label
        anchors.centerIn: parent
        text: Tr.text("journey-worlds.season", {season: JourneyWorlds.season.seasonNumber})
        size: Theme.size.small
        color: Ink.main
    }
}
