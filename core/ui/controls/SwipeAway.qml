import QtQuick
import Casino.Ui

/// Lets its parent be pushed out over the right edge. The parent adds the offset to its x.
DragHandler {
    id: swipe

    /// Follows the finger, and springs back when that didn't go far enough.
    property real offset: 0
    property real from: 0 // in the window, where it took the finger
    readonly property NumberAnimation back: NumberAnimation {
        target: swipe
        property: "offset"
        to: 0
        duration: Theme.motion.release
        easing.type: Easing.OutCubic
    }

    signal swiped

    // A tap may roll so far.
    dragThreshold: 40 * Stage.density / (parent?.Screen.devicePixelRatio ?? 1)
    target: null
    yAxis.enabled: false
    onTranslationChanged: {
        const room = parent.parent; // which the parent's x is measured in
        if (active)
            offset = Math.max(0, room.mapFromItem(null, centroid.scenePosition.x, 0).x - room.mapFromItem(null, from, 0).x);
    }
    onActiveChanged: {
        if (active) {
            from = centroid.scenePosition.x;
            back.stop();
        } else if (offset > Theme.measure.touch && !Stage.canceled)
            swiped();
        else
            back.start();
    }
}
