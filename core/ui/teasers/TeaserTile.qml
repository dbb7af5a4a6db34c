import QtQuick
import Casino.Ui

/// The tile of most teasers. The same one serves every place, with the face that fits there.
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

    enum Tone { Violet, Rose, Sea, Sky, Sun, Forest, Ember, Orchid, Ruby }

    property int tone: TeaserTile.Violet
    property string title
    /// How things stand for the player: a sentence, and a word for small tiles.
    property string line
    property string brief: title
    /// Address of its picture.
    property string picture
    /// The time runs by itself. Small tiles have room for the days alone.
    property date endTime: teaser.endTime
    property string time: !countdown.running ? "" : face === "SmallTile.qml" && Format.days(countdown.left) || countdown.text
    /// Of its event: what isn't done now is lost, and nothing on a booth matters more.
    readonly property bool lastDay: countdown.running && countdown.left < 24 * 3600 && endTime.getTime() === teaser.endTime.getTime()
    /// From 0 to 1; below 0 there is none.
    property real progress: -1
    /// Stands at the bar, such as "3 / 10".
    property string progressLabel
    /// What has gathered, as ready text: it stands in gold on a booth and in a bar.
    property string amount
    /// Something waits for the player: there the brief stands in green.
    property bool claimable: false
    /// On the button of a poster.
    property string callToAction: Tr.text("teaser.play")
    /// False for a tile that brings its own face.
    property bool plain: true
    property string badge: feature?.hasNotification ? "!" : ""

    readonly property bool small: width < 180
    /// The face of a small tile says so when its words leave less room for the picture.
    property bool tight: false

    readonly property string face: teaser.type === TeaserType.Big ? "PosterTile.qml"
        : teaser.type === TeaserType.Bar ? (small ? "ButtonTile.qml" : "FlatTile.qml")
        : !small ? "WideTile.qml"
        : teaser.type === TeaserType.Feature && width > 120 ? "BoothTile.qml" : "SmallTile.qml"

    look: face === "PosterTile.qml" ? "offer"
        : face === "FlatTile.qml" ? "well"
        : face === "ButtonTile.qml" ? (height > Theme.measure.touchAlone ? "" : "icon")
        : face === "BoothTile.qml" && plain ? ""
        : "tile " + ["violet", "rose", "sea", "sky", "sun", "sea", "sun", "violet", "rose"][tone]
    implicitWidth: 300
    implicitHeight: 100

    Accessible.role: Accessible.Button
    Accessible.name: Markup.plain(title + (locked || line ? ", " + (locked ? lockText : line) : ""))
    Accessible.onPressAction: tile.click()

    readonly property string lockText: Tr.text("teaser.from_level", {level: feature?.unlockLevel ?? 0})
    readonly property string levelText: Tr.text("teaser.level", {level: feature?.unlockLevel ?? 0})

    Countdown {
        id: countdown
        until: tile.endTime
    }
    Loader {
        readonly property string file: tile.plain ? tile.face : ""

        anchors.fill: parent
        onFileChanged: if (file) setSource(file, {tile: tile}); else source = ""
    }
    Badge {
        text: tile.locked ? "" : tile.badge
        size: tile.face === "BoothTile.qml" ? Theme.size.small : Theme.size.badge
        x: tile.look === "" && tile.face === "ButtonTile.qml" ? tile.width / 2 + 12 : tile.width - width * 0.7
        y: tile.look === "" && tile.face === "ButtonTile.qml" ? 7 : -height * 0.3
        z: 1
    }
}
