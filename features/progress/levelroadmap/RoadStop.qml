import QtQuick
import Casino.Ui

/// A level on the road, with the way that leads to it. Plain ones have a lamp that lights up.
Item {
    id: stop

    required property int level
    property bool great: false
    property bool lit: false
    /// Where the level before stands, seen from here.
    property point before

    readonly property real way: -before.x
    readonly property string suffix: lit ? " lit" : ""

    Item {
        visible: stop.way > 0
        x: stop.before.x
        y: stop.before.y
        rotation: stop.way > 0 ? Math.atan2(-stop.before.y, stop.way) * 180 / Math.PI : 0

        SkinableImage {
            readonly property real stretch: stop.way / 80

            address: "levelroadmap/way" + stop.suffix
            x: -10 * stretch
            y: -20
            transform: Scale { xScale: stop.way / 80 }
        }
    }
    SkinableImage { visible: !stop.great; x: -55; y: -160; address: "levelroadmap/lamp" + stop.suffix }
    SkinableImage {
        x: -width / 2
        y: 2 - height / 2
        address: (stop.great ? "levelroadmap/great stop" : "levelroadmap/stop") + stop.suffix
    }
    Text {
        x: -width / 2
        y: -height / 2
        text: stop.level
        textFormat: Text.PlainText
        color: AssetManager.color(stop.lit ? "levelroadmap/palette/onGold" : "levelroadmap/palette/soft")
        font.family: Theme.font.display
        font.pixelSize: (stop.great ? 28 : 19) * (stop.level > 99 ? 0.8 : 1)
    }
}
