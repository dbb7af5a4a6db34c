import QtQuick
import Casino.Ui

/// Closes the scene it stands in, unless that is told what else to do.
IconButton {
    glyph: "close"
    name: Tr.text("div.close")
}
