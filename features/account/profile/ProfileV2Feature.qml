import QtQuick
import Casino.Profile
import Casino.Ui

/// How the player stands in another feature, on the profile. It stands at the place "profile tiles".
TapPlate {
    id: tile

    property string title
    /// Address of its picture. A tile that draws its own puts it into `picture`.
    property string featureIcon
    property alias picture: icon.data
    property string featureStatus
    property bool available: true
    /// Grey, with a lock; it can still be tapped.
    property bool locked: !available
    /// Something waits for the player there.
    property string badge

    signal openFeature

    look: available ? "card" : "row"
    implicitWidth: 111
    implicitHeight: 148
    onTapped: openFeature()

    Accessible.role: Accessible.Button
    Accessible.name: title
    Accessible.description: featureStatus
    Accessible.onPressAction: tile.click()

    Glow { visible: tile.available; anchors.centerIn: icon; width: 110; height: 110 }
    SkinableImage {
        id: icon
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.space.tile
        width: 76
        height: 76
        address: tile.featureIcon
        grey: tile.locked
        opacity: tile.locked ? 0.5 : 1
    }
    SkinableImage { visible: tile.locked; x: icon.x + 48; y: 54; width: 34; height: 34; address: "icons/lock" }
    NameLabel {
        x: 6
        y: 94
        width: tile.width - 2 * x
        text: tile.title
        color: Ink.soft
        font.pixelSize: Theme.size.least
        minimumPixelSize: 11
        horizontalAlignment: Text.AlignHCenter
    }
    NameLabel {
        x: 6
        y: 113
        width: tile.width - 2 * x
        text: tile.featureStatus
        font.family: Theme.font.display
        horizontalAlignment: Text.AlignHCenter
    }
    Badge { x: tile.width - width * 0.7; y: -8; text: tile.available ? tile.badge : ""; size: Theme.size.small }
}
