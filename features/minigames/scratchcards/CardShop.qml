pragma ComponentBehavior: Bound

import QtQuick
import Casino.ScratchCards
import Casino.Ui

/// A row of scratch cards to buy.
FeatureScene {
    id: scene

    required property Loading loading
    required property var options
    /// A CardOffer.
    required property Component offer
    /// Shown when there is nothing for sale.
    property string emptyIcon

    backdrop: "threeluckysymbols/meadow"
    Component.onCompleted: ThreeLuckySymbols.goOn()

    Connections {
        target: ThreeLuckySymbols.buying

        function onSucceeded() { scene.closeScene(); }
    }
    LoadingView {
        anchors.fill: parent
        loading: scene.loading
        overArt: true
        rows: false
        empty { icon: scene.emptyIcon; title: Tr.text("threeluckysymbols.nothing") }

        ListView {
            width: Math.min(parent.width + Theme.space.edge, contentWidth) // a tablet has just enough room for three
            height: 470
            anchors.centerIn: parent
            orientation: ListView.Horizontal
            spacing: Theme.space.group
            interactive: contentWidth > width + 1
            model: RecordModel { records: scene.options; key: "id" }
            delegate: scene.offer
        }
    }
}
