import QtQuick
import Casino.DevPage

/// How smoothly the client runs, on top of everything.
Rectangle {
    z: 2000
    width: 280
    height: lines.height
    color: "#cc000000"

    Text {
        id: lines
        leftPadding: 28
        text: DevTools.performance
        color: "white"
        font.pixelSize: 28
        lineHeight: 28
        lineHeightMode: Text.FixedHeight
    }
}
