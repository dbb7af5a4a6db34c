import QtQuick
import Casino.Ui

/// The view at an address, such as another feature's tile. Where there is none it stays empty.
Loader {
    property string address
    readonly property bool hasErrorLoading: status === Loader.Error || (address !== "" && String(source) === "")

    source: address ? ScenesManager.viewAt(address) : ""
}
