import QtQuick
import Casino.Profile
import Casino.Ui

/// How the player stands in another feature, in the wardrobe. It stands at the place "wardrobe tiles".
TapPlate {
    id: tile

    /// Its children are shown while it is available.
    default property alias activeContent: active.data
    property string title
    /// Addresses of pictures; the small one stands at the large one's corner.
    property string bigIcon
    property string smallIcon
    property string status
    property string detail
    /// From 0 to 1; below 0 there is no bar.
    property real progress: -1
    /// Else its picture is pale and it says `inactiveText`; it can still be tapped.
    property bool available: true
    property string inactiveText

    signal openFeature

    look: available ? "card" : "row"
    implicitWidth: 304
    implicitHeight: 76
    onTapped: openFeature()

    Accessible.role: Accessible.Button
    Accessible.name: title
    Accessible.description: available ? status : inactiveText
    Accessible.onPressAction: tile.click()

    data: [
        SkinableImage {
            x: 10
            y: (tile.height - height) / 2
            width: 58
            height: 58
            address: tile.bigIcon
            opacity: tile.available ? 1 : 0.5
        },
        SkinableImage { x: 46; y: tile.height - 34; width: 28; height: 28; address: tile.available ? tile.smallIcon : "icons/lock" },
        Column {
            x: 82
            y: (tile.height - height) / 2
            width: tile.width - x - Theme.space.inner

            NameLabel {
                width: parent.width
                text: tile.available && tile.status || tile.title
                font.family: Theme.font.display
                font.pixelSize: Theme.size.tile
            }
            NameLabel {
                visible: text !== ""
                width: parent.width
                text: tile.available ? tile.detail : tile.inactiveText
                color: Ink.soft
                font.pixelSize: Theme.size.least
            }
            ProgressBar { visible: tile.available && tile.progress >= 0; width: parent.width; height: 12; progress: tile.progress }
        },
        Item { id: active; anchors.fill: parent; visible: tile.available }
    ]
}
