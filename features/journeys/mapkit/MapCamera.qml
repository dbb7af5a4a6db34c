import QtQuick

/// The view over a map. It shows a part of it at a time, flies to places, follows the player, and can be dragged as far
/// as the area reaches.
Flickable {
    id: camera

    default property alias contents: map.data
    property size mapSize
    /// What may be seen, in the map's units. Where the view is larger, it lies in the middle.
    property rect area: Qt.rect(0, 0, mapSize.width, mapSize.height)
    property real zoom: 1
    /// The player may drag. A flight and following take that away for their time.
    property bool free: true
    /// Stays in sight while it is set.
    property bool following: false
    property point followed
    /// A place is brought to the middle of what these leave free.
    property real leftMargin2: 0
    property real rightMargin2: 0
    property real topMargin2: 0
    property real bottomMargin2: 0
    readonly property bool flying: flight.running
    readonly property alias map: map

    signal arrived

    /// What lies in the middle of the free part.
    function middle(): point {
        return Qt.point(
            (contentX + (width + leftMargin2 - rightMargin2) / 2 - map.x) / zoom,
            (contentY + (height + topMargin2 - bottomMargin2) / 2 - map.y) / zoom
        );
    }
    function look(place: point, newZoom: real) {
        zoom = newZoom;
        const left = place.x * newZoom + map.x - (width + leftMargin2 - rightMargin2) / 2;
        const top = place.y * newZoom + map.y - (height + topMargin2 - bottomMargin2) / 2;
        contentX = Math.max(0, Math.min(contentWidth - width, left));
        contentY = Math.max(0, Math.min(contentHeight - height, top));
    }
    function jumpTo(place: point) {
        flight.stop();
        cancelFlick();
        look(place, zoom);
    }
    function flyTo(place: point, newZoom: real, duration: int, easing: int) {
        flight.stop();
        cancelFlick();
        flight.from = middle();
        flight.to = place;
        flight.fromZoom = zoom;
        flight.toZoom = newZoom;
        pace.duration = duration;
        pace.easing.type = easing;
        flight.start();
    }
    /// Where an area begins that is smaller than the view: it lies in the middle of the free part, if that is large enough.
    function lead(room: real, length: real, before: real, behind: real): real {
        const slack = room - length * zoom;
        return slack <= 0 ? 0 : Math.max(0, Math.min(slack, before + (room - before - behind - length * zoom) / 2));
    }
    /// The largest zoom at which all of it can be seen.
    function zoomFor(part: rect): real {
        return Math.min((width - leftMargin2 - rightMargin2) / part.width, (height - topMargin2 - bottomMargin2) / part.height);
    }

    contentWidth: Math.max(width, area.width * zoom)
    contentHeight: Math.max(height, area.height * zoom)
    boundsBehavior: Flickable.StopAtBounds
    interactive: free && !flying && !following
    flickDeceleration: 2200

    Item {
        id: map
        x: -camera.area.x * camera.zoom + camera.lead(camera.width, camera.area.width, camera.leftMargin2, camera.rightMargin2)
        y: -camera.area.y * camera.zoom + camera.lead(camera.height, camera.area.height, camera.topMargin2, camera.bottomMargin2)
        width: camera.mapSize.width
        height: camera.mapSize.height
        scale: camera.zoom
        transformOrigin: Item.TopLeft
    }
    SequentialAnimation {
        id: flight

        property point from
        property point to
        property real fromZoom: 1
        property real toZoom: 1
        property real share: 0

        onShareChanged: if (running) camera.look(
            Qt.point(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share),
            fromZoom + (toZoom - fromZoom) * share
        )
        onFinished: camera.arrived()

        NumberAnimation { id: pace; target: flight; property: "share"; from: 0; to: 1 }
    }
    FrameAnimation {
        running: camera.following && !camera.flying
        onTriggered: {
            const here = camera.middle(), share = Math.min(1, 2 * frameTime);
            camera.look(
                Qt.point(here.x + (camera.followed.x - here.x) * share, here.y + (camera.followed.y - here.y) * share),
                camera.zoom
            );
        }
    }
}
