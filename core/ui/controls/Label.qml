import QtQuick
import Casino.Ui

/// Text to be read. One that is too long for its width shrinks to 80 %, then wraps.
Text {
    color: Ink.main
    font.family: Theme.font.text
    font.pixelSize: Theme.size.text
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: font.pixelSize * 0.8
    wrapMode: Text.Wrap
    textFormat: Text.PlainText
    // The implicit height is that of the text before it shrank.
    height: contentHeight
}
