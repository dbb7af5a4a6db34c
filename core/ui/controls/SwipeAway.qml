import QtQuick
import Casino.Ui

/// Lets its parent be pushed out over the right edge. The parent adds the offset to its x.
DragHandler {
    id: swipe

    /// Follows the finger, and springs back when that didn't go far enough.
    property real offset: 0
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
        if (active)
            offset = Math.max(0, parent.mapFromItem(null, activeTranslation.x, 0).x - parent.mapFromItem(null, 0, 0).x);
    }
    onActiveChanged: {
        if (active)
            back.stop();
        else if (offset > Theme.measure.touchAlone)
            swiped();
        else
            back.start();
    }
}
