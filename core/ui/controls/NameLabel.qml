import QtQuick
import Casino.Ui

/// Keeps to one line: shrinks to 80 %, then ends in "…". For names of people, which can be read in full elsewhere.
Label {
    wrapMode: Text.NoWrap
    elide: Text.ElideRight
    height: Math.ceil(font.pixelSize * 1.36)
    verticalAlignment: Text.AlignVCenter
}
