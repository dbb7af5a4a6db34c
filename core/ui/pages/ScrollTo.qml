import QtQuick
import Casino.Ui

/// Scrolls a view until a child of it stands where it is wanted, as far as the view can go.
///
///     ScrollTo { id: scroll; view: list }
///     ...
///     scroll.scrollToChild(row, ScrollTo.MiddleCentre, 0, 0, () => row.open())
QtObject {
    id: scroll

    /// A point of the child, which comes to the same point of the view.
    enum Anchor { UpperLeft, UpperCentre, UpperRight, MiddleLeft, MiddleCentre, MiddleRight, LowerLeft, LowerCentre, LowerRight }

    required property Flickable view
    property int duration: Theme.motion.screen
    property int easing: Easing.OutQuad

    /// Offsets go right and down. Every scroll calls `completed` once, even if the player's finger ends it.
    function scrollToChild(child, anchor, offsetX = 0, offsetY = 0, completed = null) {
        if (child)
            scrollTo(positionOf(child, anchor, offsetX, offsetY), completed);
    }
    function snapToChild(child, anchor, offsetX = 0, offsetY = 0) {
        if (child)
            place(positionOf(child, anchor, offsetX, offsetY));
    }
    function scrollToTop() {
        scrollTo(Qt.point(view.contentX, view.originY - view.topMargin), null);
    }
    function scrollToLeft() {
        scrollTo(Qt.point(view.originX - view.leftMargin, view.contentY), null);
    }

    function positionOf(child, anchor, offsetX, offsetY) {
        const across = anchor % 3 / 2, down = Math.floor(anchor / 3) / 2;
        const point = child.mapToItem(view.contentItem, child.width * across, child.height * down);
        const x = point.x - view.width * across - offsetX;
        const y = point.y - view.height * down - offsetY;
        return Qt.point(view.flickableDirection === Flickable.VerticalFlick ? view.contentX : x,
                        view.flickableDirection === Flickable.HorizontalFlick ? view.contentY : y);
    }
    function scrollTo(position, completed) {
        end();
        view.cancelFlick();
        progress = 0;
        from = Qt.point(view.contentX, view.contentY);
        to = position;
        whenOver = completed;
        way.start();
    }
    function end() {
        const completed = whenOver;
        whenOver = null;
        way.stop();
        if (completed)
            completed();
    }
    function withinBounds(position) {
        const left = view.originX - view.leftMargin, top = view.originY - view.topMargin;
        const right = view.originX + view.contentWidth + view.rightMargin - view.width;
        const bottom = view.originY + view.contentHeight + view.bottomMargin - view.height;
        return Qt.point(Math.max(left, Math.min(position.x, right)), Math.max(top, Math.min(position.y, bottom)));
    }
    function place(position) {
        const reached = withinBounds(position);
        view.contentX = reached.x;
        view.contentY = reached.y;
        return reached;
    }

    property real progress: 0
    property point from
    property point to
    property var whenOver: null
    onProgressChanged: {
        if (!way.running)
            return;
        const reached = place(Qt.point(from.x + (to.x - from.x) * progress, from.y + (to.y - from.y) * progress));
        if (reached === withinBounds(to))
            end();
    }
    readonly property NumberAnimation way: NumberAnimation {
        target: scroll
        property: "progress"
        to: 1
        duration: Math.max(1, scroll.duration)
        easing.type: scroll.easing
    }
    readonly property Connections finger: Connections {
        target: scroll.view
        function onDraggingChanged() {
            if (scroll.view.dragging)
                scroll.end();
        }
    }
}
