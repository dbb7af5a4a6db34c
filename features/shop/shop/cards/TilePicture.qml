import QtQuick
import Casino.Shop
import Casino.Ui

/// The first of the backend's pictures that it has.
RemoteImage {
    id: picture

    property var choices: []
    /// There is none to wait for.
    readonly property bool absent: url === ""

    function pick() {
        url = Shop.firstPicture(choices);
    }

    onChoicesChanged: pick()
    onLoaded: shown => {
        if (shown)
            return;
        Shop.noteMissing(url);
        Qt.callLater(pick);
    }
}
