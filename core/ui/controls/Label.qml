import QtQuick
import Casino.Ui

/// Text to be read. One that is too long for its width shrinks to 80 %, then wraps.
Text {
    id: label

    color: Ink.main
    font.family: Theme.font.text
    font.pixelSize: Theme.size.text
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: font.pixelSize * 0.8
    wrapMode: Text.Wrap
    textFormat: Text.PlainText
    onImplicitHeightChanged: Theme.tighten(label)
    onContentSizeChanged: Theme.tighten(label)
}
