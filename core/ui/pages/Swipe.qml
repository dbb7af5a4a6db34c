import QtQuick
import Casino.Ui

/// A finger that moves sideways over the item, and lets go.
DragHandler {
    id: swipe

    /// How far it has come.
    property real way: 0

    /// 1 leads to the next page, -1 back.
    signal swiped(int step)

    // A tap may roll so far.
    dragThreshold: 40 * Stage.density / (parent?.Screen.devicePixelRatio ?? 1)
    target: null
    yAxis.enabled: false
    onTranslationChanged: if (active) way = translation.x
    onActiveChanged: {
        if (!active && Math.abs(way) > Theme.measure.touch && !Stage.canceled)
            swipe.swiped(-Math.sign(way));
        way = 0;
    }
}
