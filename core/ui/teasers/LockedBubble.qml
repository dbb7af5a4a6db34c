import QtQuick
import Casino.Ui

/// Tells for a moment at which level the tile that was tapped opens.
Tip {
    id: bubble

    function showAt(tile: TeaserView) {
        text = Tr.text("teaser.opens_at", {level: tile.feature?.unlockLevel ?? 0});
        const onStage = tile.mapToItem(tile.Window.contentItem, tile.width / 2, 0);
        const unit = tile.Window.width / Stage.width;
        const middle = onStage.x / unit;
        const edge = Theme.space.tile + Stage.notch;
        pointsAt = middle - Math.max(edge, Math.min(middle - width / 2, Stage.width - edge - width));
        below = onStage.y / unit < height + Theme.measure.touch;
        const corner = tile.mapToItem(parent, tile.width / 2, below ? tile.height + 8 : -height - 4);
        x = corner.x - pointsAt;
        y = corner.y;
        showing.restart();
    }

    z: 10
    opacity: 0
    visible: showing.running

    SequentialAnimation {
        id: showing
        NumberAnimation { target: bubble; property: "opacity"; from: 0; to: 1; duration: Theme.motion.tab }
        PauseAnimation { duration: 3000 }
        NumberAnimation { target: bubble; property: "opacity"; to: 0; duration: Theme.motion.tab }
    }
}
