import QtQuick
import Casino.Ui

/// A page of the club house: made when it is entered, and gone when it was left unless it keeps what was begun there.
SwitchView {
    id: view

    /// In this folder.
    required property string file
    /// What its properties begin with.
    property var context: ({})
    property bool stays: false
    readonly property alias page: loader.item

    signal pageWanted(string name)

    onActivated: {
        if (!loader.item)
            loader.setSource(file, context);
        else if (stays)
            loader.item.step = 0;
    }
    onDeactivated: if (!stays) loader.source = ""

    Loader { id: loader; anchors.fill: parent }
    Connections {
        target: loader.item
        ignoreUnknownSignals: true

        function onSectionWanted(name: string) {
            view.pageWanted(name);
        }
    }
}
