pragma ComponentBehavior: Bound

import QtQuick

/// Brings the first icons of a new result in, one after the other. Which way tells the player what has happened.
Item {
    id: entrance

    enum Kind { Opened, Found, Recommended }

    readonly property int most: 12

    /// For recommended games: the place they come out of, in this item's coordinates.
    property point origin

    function play(icons: var, kind: int) {
        for (let i = 0; i < most; ++i) {
            const icon = icons[i];
            const animation = animations.itemAt(i);
            animation.finish();
            if (!icon)
                continue;
            const place = entrance.mapToItem(icon, origin);
            animation.start(icon, kind, Qt.point(place.x - icon.width / 2, place.y - icon.height / 2));
        }
    }

    Repeater {
        id: animations
        model: entrance.most

        Item {
            id: one

            required property int index
            property Item icon

            function finish() {
                movement.complete();
                icon = null;
            }
            function start(icon: Item, kind: int, place: point) {
                one.icon = icon;
                pause.duration = index * [30, 50, 60][kind];
                icon.opacity = 0;
                sizes.from = [0, 0.6, 0.25][kind];
                shift.from = kind === Entrance.Found ? Qt.point(0, 200) : kind === Entrance.Recommended ? place : Qt.point(0, 0);
                movement.start();
            }

            SequentialAnimation {
                id: movement
                PauseAnimation { id: pause }
                ParallelAnimation {
                    NumberAnimation { target: one.icon; property: "opacity"; to: 1; duration: 160 }
                    NumberAnimation { id: sizes; target: one.icon; property: "scale"; to: 1; duration: 260; easing.type: Easing.OutBack }
                    PropertyAnimation {
                        id: shift
                        target: one.icon
                        property: "shift"
                        to: Qt.point(0, 0)
                        duration: 260
                        easing.type: Easing.OutCubic
                    }
                }
            }
        }
    }
}
