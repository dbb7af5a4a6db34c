import QtQuick
import Casino.Ui

/// Closes the scene it stands in, unless an onClicked tells it what else to do.
IconButton {
    /// An overlay brings back the one that it replaced.
    property bool tryShowPreviousScene: true

    glyph: "close"
    name: Tr.text("div.close")
    yields: true
    onTapped: closeSceneUnlessHeard(tryShowPreviousScene)
}
