pragma ComponentBehavior: Bound

import QtQuick
import Casino.FishNChips
import Casino.Ui

/// The rods on the jetty, from bamboo to gold, for fish or for jokers.
FeatureScene {
    id: scene

    readonly property var rods: FishNChips.rods

    title: Tr.text("fishnchips.rods")
    backdrop: "fishnchips/jetty"
    header: Row {
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.space.row

        Accessible.role: Accessible.StaticText
        Accessible.name: Tr.text("fishnchips.balance", {fish: FishNChips.fishTotal})

        SkinableImage { width: 44; height: 44; address: "fishnchips/images/fishes/fish-3" }
        Amount { height: 44; text: FishNChips.fishTotal; verticalAlignment: Text.AlignVCenter }
    }
    Component.onCompleted: FishNChips.loadShop()

    FishingSounds { id: sounds }
    Connections {
        target: FishNChips.upgrading
        function onSucceeded() {
            sounds.play("RodLevelUp");
            (list.itemAtIndex(list.own()) as RodCardView)?.flash();
        }
    }
    LoadingView {
        anchors.fill: parent
        loading: FishNChips.shop
        rows: false
        overArt: true

        ListView {
            id: list

            function own(): int {
                return scene.rods.findIndex(rod => rod.level === FishNChips.rodLevel);
            }
            /// The player's own rod comes to the middle.
            function showOwn() {
                const place = Math.max(0, own()) * (276 + spacing) + 138 - width / 2;
                scroll.to = Math.max(0, Math.min(contentWidth - width, place));
                if (contentWidth > width)
                    scroll.restart();
            }

            anchors.centerIn: parent
            width: Math.min(parent.width, contentWidth)
            height: 580
            orientation: ListView.Horizontal
            spacing: Theme.space.card
            interactive: contentWidth > width
            boundsBehavior: Flickable.StopAtBounds
            cacheBuffer: 4000
            model: RecordModel { records: FishNChips.rods; key: "level" }
            delegate: RodCardView {
                id: view
                required property rodCard record
                rod: record
            }

            Timer { running: list.count > 0; interval: 500; onTriggered: list.showOwn() }
            NumberAnimation { id: scroll; target: list; property: "contentX"; duration: 600; easing.type: Easing.InQuad }
        }
    }
}
