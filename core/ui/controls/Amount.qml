import QtQuick
import Casino.Ui

/// A number that has value: it keeps to one line, however long it grows.
Headline {
    color: Ink.value
    wrapMode: Text.NoWrap
    minimumPixelSize: font.pixelSize * 0.5
    // A text with an icon doesn't shrink by itself.
    transformOrigin: textFormat === Text.RichText && horizontalAlignment === Text.AlignLeft ? Item.Left : Item.Center
    scale: textFormat === Text.RichText && width > 8 && contentWidth > width - 8 ? Math.max(0.5, (width - 8) / contentWidth) : 1
}
