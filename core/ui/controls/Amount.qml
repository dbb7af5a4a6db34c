import QtQuick
import Casino.Ui

/// A number that has value: it keeps to one line, however long it grows.
Headline {
    color: Ink.value
    wrapMode: Text.NoWrap
    minimumPixelSize: font.pixelSize * 0.5
}
