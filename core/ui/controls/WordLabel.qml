import QtQuick
import Casino.Ui

/// For a few words in little room: it wraps between words alone, or where one may be parted, and shrinks until the
/// longest one fits.
Label {
    id: label

    property real size: Theme.size.text
    readonly property string longest: text.replace(/[-\u00AD]/g, "- ").split(/\s/).reduce(
        (one, other) => other.length > one.length ? other : one,
        ""
    )

    font.pixelSize: Math.max(Theme.size.badge, Math.floor(size * Math.min(1, width / Math.max(1, measure.width + 1))))
    horizontalAlignment: Text.AlignHCenter
    wrapMode: Text.WordWrap // what was measured may still be a pixel wider

    TextMetrics {
        id: measure
        font.family: label.font.family
        font.pixelSize: label.size
        text: label.longest
    }
}
