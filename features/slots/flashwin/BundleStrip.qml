pragma ComponentBehavior: Bound

import QtQuick
import Casino.FlashWin
import Casino.GameList
import Casino.Ui

/// All games of the event drift by. Each stands there twice, so that the strip has no end; three or less stand still.
Item {
    id: view

    readonly property int count: FlashWin.games.length
    readonly property bool drifts: count > 3

    clip: true

    Row {
        id: strip
        x: view.drifts ? 0 : (view.width - width) / 2
        spacing: Theme.space.tile

        Repeater {
            model: view.drifts ? 2 * view.count : view.count

            SimpleGameIcon {
                required property int index
                height: view.drifts ? view.height : view.height * 0.55
                width: height * 156 / 186
                game: FlashWin.games[index % view.count]
                interactable: false
            }
        }
        XAnimator on x {
            running: view.drifts && view.visible
            from: 0
            to: -(strip.width + strip.spacing) / 2
            duration: -to * 20
            loops: Animation.Infinite
        }
    }
}
