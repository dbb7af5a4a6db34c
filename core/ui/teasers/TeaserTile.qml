import QtQuick
import Casino.Ui

/// The tile of most teasers. The same one serves the wide places of the lobby and the small ones beside a game.
///
///     TeaserTile {
///         title: Tr.text("derby.title")
///         line: Derby.placeText
///         brief: Derby.place
///         picture: "derby/dino"
///         onClicked: Derby.open()
///     }
TeaserView {
    id: tile

    enum Tone { Violet, Rose, Sea, Sky, Sun }

    property int tone: TeaserTile.Violet
    property string title
    /// How things stand for the player: a sentence, and a word for small tiles.
    property string line
    property string brief: title
    /// Address of its picture.
    property string picture
    /// The time runs by itself.
    property date endTime: teaser.endTime
    property string time: countdown.running ? countdown.text : ""
    /// From 0 to 1; below 0 there is none.
    property real progress: -1
    /// Stands at the bar, such as "3 / 10".
    property string progressLabel
    property string badge: feature?.hasNotification ? "!" : ""

    readonly property bool small: width < 180

    look: ["tile violet", "tile rose", "tile sea", "tile sky", "tile sun"][tone]
    implicitWidth: 300
    implicitHeight: 100

    Accessible.role: Accessible.Button
    Accessible.name: Markup.plain(title + ", " + (locked ? lockText : line))
    Accessible.onPressAction: tile.click()

    readonly property string lockText: Tr.text("teaser.from_level", {level: feature?.unlockLevel ?? 0})

    Countdown {
        id: countdown
        until: tile.endTime
    }
    Loader {
        readonly property url face: tile.small ? "SmallTile.qml" : "WideTile.qml"

        anchors.fill: parent
        onFaceChanged: setSource(face, {tile: tile})
    }
    Badge {
        text: tile.locked ? "" : tile.badge
        x: tile.width - width * 0.7
        y: -height * 0.3
    }
}
