import QtQuick
import Casino.Framework

/// Stands in the place of a game's page where the web engine would only cost time. Its rounds are played by switches.
Rectangle {
    readonly property url address: GamePage.address

    function finish() {
        GamePage.finishLoading(GamePage.number, true);
    }

    color: "#181028"
    onAddressChanged: if (GamePage.opened) Qt.callLater(finish)
}
