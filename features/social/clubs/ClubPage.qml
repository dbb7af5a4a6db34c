import QtQuick
import Casino.Ui

/// A page of the club house: made when it is entered, gone when it was left.
SwitchView {
    id: view

    /// In this folder.
    required property string file
    /// What its properties begin with.
    property var context: ({})
    readonly property alias page: loader.item

    signal pageWanted(string name)

    onActivated: if (!loader.item) loader.setSource(file, context)
    onDeactivated: loader.source = ""

    Loader { id: loader; anchors.fill: parent }
    Connections {
        target: loader.item
        ignoreUnknownSignals: true

        function onSectionWanted(name: string) {
            view.pageWanted(name);
        }
    }
}
