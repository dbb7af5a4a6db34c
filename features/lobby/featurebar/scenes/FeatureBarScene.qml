pragma ComponentBehavior: Bound

import QtQuick
import Casino.FeatureBar
import Casino.Ui

/// The fairground: every feature has its booth, and the great event its poster.
OverlayScene {
    id: scene

    readonly property int lines: posters.teaserCount > 0 ? 2 : 3
    readonly property real edge: Theme.space.edge + Stage.notch
    readonly property int slideTime: 600
    /// Columns further out come with the last one that is seen.
    readonly property int lastStep: Math.ceil(width / booths.cellWidth)
    /// Milliseconds since the booths began to come in.
    property real swept: 0

    function slideIn(place: real) {
        booths.contentX = Math.max(0, Math.min(place, booths.contentWidth - booths.width));
        sweep.restart();
        if (teasers.count > 0)
            notes.play();
    }
    /// What is left of the way of the booth at that place, from 1 to 0.
    function wayLeft(index: int): real {
        const delay = Math.min(lastStep, Math.ceil(index / lines)) * Theme.motion.cardStep;
        return Math.pow(1 - Math.max(0, Math.min(1, (swept - delay) / slideTime)), 4);
    }

    title: Tr.text("featurebar.title")
    inRoom: false
    // A narrow screen loses its ends: the skyline has to stay above the booths.
    ground: SkinableImage {
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.max(1680, scene.width)
        height: width * 720 / 1680
        address: "featurebar/fair"
    }
    header: Tabs {
        anchors.verticalCenter: parent.verticalCenter
        visible: teasers.count > 1
        width: 340
        model: [Tr.text("featurebar.usual_order"), Tr.text("featurebar.news_first")]
        current: FeatureBar.newsFirst ? 1 : 0
        onChosen: index => {
            FeatureBar.newsFirst = index === 1;
            scene.slideIn(0);
        }
    }
    LoadGate.onOpened: slideIn(FeatureBar.place)
    onClosing: FeatureBar.place = booths.contentX

    SkinableAudioInjector { id: notes; address: "featurebar/sweep"; volume: 0.6 }
    NumberAnimation {
        id: sweep
        target: scene
        property: "swept"
        from: 0
        to: scene.slideTime + scene.lastStep * Theme.motion.cardStep
        duration: to
        onFinished: scene.swept = Infinity
    }
    TeaserList {
        id: posters
        type: TeaserType.Big
        orientation: ListView.Horizontal
        y: 226 - height
        width: parent.width
        // Of several, the next one looks in.
        slot: Qt.size(width - (teaserCount > 1 ? Theme.measure.touchAlone : 0), Math.min(184, Math.round(width * 0.15)))
        snapMode: ListView.SnapToItem
        displayMarginBeginning: scene.edge
        displayMarginEnd: scene.edge
        onTeaserClicked: tile => {
            if (tile.locked)
                tip.showAt(tile);
        }
    }
    GridView {
        id: booths

        /// A few booths stand in the middle.
        readonly property real spare: parent.width + Theme.space.tile - Math.ceil(teasers.count / scene.lines) * cellWidth

        x: teasers.count > 0 ? Math.max(0, spare / 2) : 0
        y: 606 - height
        width: parent.width + Theme.space.tile - x
        height: scene.lines * cellHeight
        displayMarginBeginning: scene.edge
        displayMarginEnd: scene.edge
        cellWidth: 152
        cellHeight: 178
        flow: GridView.FlowTopToBottom
        boundsBehavior: Flickable.StopAtBounds
        model: TeaserListModel {
            id: teasers
            type: TeaserType.Feature
            newsFirst: FeatureBar.newsFirst
        }
        delegate: Item {
            id: cell

            required property var teaser
            required property int index

            width: booths.cellWidth
            height: booths.cellHeight

            TeaserHolder {
                x: scene.wayLeft(cell.index) * scene.width
                width: 140
                height: 164
                teaser: cell.teaser
                bubble: tip
                onFailed: teasers.drop(cell.index)
            }
        }
    }
    Rectangle {
        visible: booths.visibleArea.widthRatio < 1 && teasers.count > 0
        anchors.horizontalCenter: parent.horizontalCenter
        y: 606
        width: 240
        height: 6
        radius: 3
        color: AssetManager.color("featurebar/palette/track")

        Rectangle {
            x: parent.width * booths.visibleArea.xPosition
            width: parent.width * booths.visibleArea.widthRatio
            height: parent.height
            radius: parent.radius
            color: AssetManager.color("featurebar/palette/thumb")
        }
    }
    Panel {
        visible: teasers.count === 0
        anchors.centerIn: booths
        width: empty.width + 2 * Theme.space.edge
        height: empty.height + 2 * Theme.space.edge

        EmptyState {
            id: empty
            anchors.centerIn: parent
            icon: "icons/events"
            title: Tr.text("featurebar.empty")
            text: Tr.text(FeatureBar.awaitsLevel ? "featurebar.empty_text" : "featurebar.empty_later")
            action: posters.teaserCount > 0 ? "" : Tr.text("featurebar.play_on")
            onClicked: scene.closeScene()
        }
    }
    LockedBubble { id: tip }
}
