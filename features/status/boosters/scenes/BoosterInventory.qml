pragma ComponentBehavior: Bound

import QtQuick
import Casino.Boosters
import Casino.Ui

FeatureScene {
    id: scene

    /// The greeting and the free boosters are over.
    property bool ready: false

    function scrollToCategory(type: string) {
        column.forceLayout();
        for (let i = 0; i < rows.count; ++i) {
            const row = rows.itemAt(i) as BoostersCategory;
            if (row.reveal(type))
                scroll.scrollToChild(row, ScrollTo.MiddleCentre, 0, 108);
        }
    }

    title: Tr.text("boosterinventoryv2.title")
    backdrop: "boosters/workshop"
    help: "boosterinventoryv2/scenes/infolayer"
    header: BoosterSale {
        anchors { centerIn: parent; verticalCenterOffset: 4 }
        width: Math.min(implicitWidth, parent.width)
    }
    onClosing: Boosters.endVisit()
    Component.onCompleted: Boosters.beginVisit()

    Connections {
        target: Boosters

        function onWelcomed() {
            scene.ready = true;
            Qt.callLater(scene.scrollToCategory, String(scene.parameter.startCategory ?? ""));
        }
        function onBoosterStatusChanged() {
            activeSound.play();
        }
        function onSpinsBought() {
            buySound.play();
        }
    }
    SkinableAudioInjector { id: activeSound; address: "boosterinventoryv2/Audio/booster_active" }
    SkinableAudioInjector { id: buySound; address: "boosterinventoryv2/Audio/booster_buy" }
    SkinableAudioInjector { id: tick; address: "boosterinventoryv2/Audio/intro" }
    ScrollTo { id: scroll; view: benches; duration: 750; easing: Easing.InOutQuad }

    Flickable {
        id: benches
        x: 208 - Theme.space.edge
        y: -8
        width: scene.width - x - Theme.space.edge - Stage.notch
        height: scene.height - 84
        topMargin: 6
        contentHeight: column.height
        flickableDirection: Flickable.VerticalFlick
        clip: true
        opacity: scene.ready ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: 500 } }
        Column {
            id: column

            Repeater {
                id: rows

                readonly property int shortest: Array.from(Boosters.rows).reduce(
                    (best, row, i, all) => all[best].type === "" || row.tiles.length <= all[best].tiles.length ? i : best,
                    0
                )

                model: RecordModel { records: scene.ready ? Boosters.rows : []; key: "type" }

                BoostersCategory {
                    required property int index

                    width: benches.width
                    onItemEntered: if (index === rows.shortest) tick.play()
                }
            }
            Label {
                width: benches.width
                padding: Theme.space.edge
                horizontalAlignment: Text.AlignHCenter
                color: AssetManager.color("boosters/palette/owned")
                text: Tr.text("boosterinventoryv2.head_message")
            }
        }
    }
    SkinableImage { x: -Theme.space.edge - 100; y: -92; z: -1; address: "boosters/coil" }
    SkinableImage { x: benches.x - 12; y: -16; address: "boosters/rail" }
    BusyRing { visible: !scene.ready; anchors.centerIn: benches }
}
