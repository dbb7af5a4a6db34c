import QtQuick
import Casino.Ui

/// Text to be read. One that is too long for its width shrinks to 80 %, as far as it can be read, then wraps. The tags of translations
/// and icons take effect, those of names and messages don't.
Text {
    id: label

    property string text

    /// The text has links, which linkActivated tells of.
    property bool links: false

    /// Tags are measured in the label's size, so they are shown anew when that changes.
    readonly property string version: font.pixelSize + (links ? "|" : "") + text

    color: Ink.main
    font.family: Theme.font.text
    font.pixelSize: Theme.size.text
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: Math.min(font.pixelSize, Math.max(Theme.size.least, font.pixelSize * 0.8))
    wrapMode: Text.Wrap
    onVersionChanged: Markup.show(label, text, font.pixelSize)
    onImplicitHeightChanged: Theme.tighten(label)
    onContentSizeChanged: Theme.tighten(label)
}
