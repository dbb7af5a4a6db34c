import QtQuick
import Casino.Ui

/// A level on the road. Plain ones have a lamp that lights up.
Item {
    id: stop

    required property int level
    property bool great: false
    property bool lit: false
    readonly property string suffix: lit ? " lit" : ""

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
