import QtQuick
import Casino.Ui

/// Becomes one picture while the games beside it scroll: then it costs next to nothing to draw.
Item {
    id: bar

    default property alias contents: bar.data
    property bool still: false

    layer.enabled: still
    layer.textureSize: Stage.pixels(width, height)
}
