pragma ComponentBehavior: Bound

import QtQuick
import Casino.FishNChips
import Casino.Ui

/// The sea itself: water that darkens with the depth, rocks that slide by, and all that swims.
Item {
    id: view

    property bool lively: true
    /// The catch waits in the net.
    property bool resting: false
    property real netShift: 0
    readonly property FishingSea sea: FishNChips.sea
    readonly property real scrolled: sea.scrolled
    readonly property int look: Math.min(4, sea.zone)
    readonly property var colors: AssetManager.palette("fishnchips")
    /// The round corners belong to the panel; what moves keeps a little away from them.
    readonly property real inset: scrolled > 0 ? 3 : 0
    property real beat: 0

    onLookChanged: change.restart()

    FrameAnimation {
        running: view.lively
        onTriggered: {
            if (!view.resting)
                view.sea.advance(frameTime);
            view.beat = (view.beat + frameTime * 9) % (2 * Math.PI);
        }
    }
    Timer { id: change; interval: 800 }
    Repeater {
        model: 5

        SkinableImage {
            required property int index

            transform: Scale { yScale: view.height / 638 }
            address: Math.abs(index - view.look) < 2 ? "fishnchips/water " + index : ""
            opacity: index <= view.look ? 1 : 0
            visible: opacity > 0 && (index >= view.look || change.running)

            Behavior on opacity { NumberAnimation { duration: 700 } }
        }
    }
    Item {
        x: view.inset
        y: view.inset
        width: view.width - 2 * x
        height: view.height - 2 * y
        clip: true

        Item {
            x: -view.inset
            y: -view.inset
            width: view.width
            height: view.height

            SeaRocks { kind: "far"; pace: 0.7; scrolled: view.scrolled }
            Repeater {
                model: view.sea.bubbles

                SkinableImage {
                    required property var modelData
                    x: modelData.x
                    y: modelData.y
                    scale: modelData.size * modelData.opacity // together they are one draw call, unlike with opacities
                    visible: scale > 0
                    address: "fishnchips/bubble"
                }
            }
            Repeater {
                model: view.sea.fish

                SkinableImage {
                    required property var creature
                    x: creature.x - width / 2
                    y: creature.y - height / 2
                    z: creature.far ? 0 : 2
                    width: 100 * creature.size
                    height: width
                    opacity: creature.opacity
                    mirror: !creature.right
                    rotation: 4 * Math.sin(view.beat + 9 * creature.size)
                    address: `fishnchips/images/fishes/fish-${creature.kind + 1}`
                }
            }
            SeaRocks { kind: "near"; pace: 1.25; scrolled: view.scrolled }
            FishingSky { id: sky; visible: view.scrolled < 220; y: -view.scrolled; z: 1; lively: view.lively && visible }

            Rectangle {
                id: line

                readonly property point from: Qt.point(sky.rodTip.x, Math.max(-8, sky.rodTip.y - view.scrolled))
                readonly property real turn: view.sea.swing * Math.PI / 180
                readonly property real dx: view.sea.hookX - 7 * Math.cos(turn) + 46 * Math.sin(turn) - from.x
                readonly property real dy: view.sea.hookY - 7 * Math.sin(turn) - 46 * Math.cos(turn) - from.y

                x: from.x - width / 2
                y: from.y
                z: 3
                width: 2
                height: Math.hypot(dx, dy)
                transformOrigin: Item.Top
                rotation: -Math.atan2(dx, dy) * 180 / Math.PI
                antialiasing: true
                color: view.colors.lines[Math.max(0, Math.min(3, FishNChips.rodLevel - 1))]
            }
            Item {
                x: view.sea.hookX
                y: view.sea.hookY
                z: 3
                rotation: view.sea.swing

                Repeater {
                    model: view.sea.hooked

                    SkinableImage {
                        id: caught

                        required property var creature
                        x: creature.x - width / 2 + (creature.leaving ? view.netShift : 0)
                        y: creature.y - height / 2
                        width: 100 * creature.size
                        height: width
                        opacity: creature.opacity
                        rotation: creature.turn + (creature.wriggles ? 7 * Math.sin(view.beat + creature.turn) : 0)
                        address: `fishnchips/images/fishes/fish-${creature.kind + 1}-zappel`

                        Rectangle {
                            visible: caught.creature.size > 0.6
                            x: caught.width / 2
                            y: -30
                            z: -1
                            width: 1.5
                            height: 40
                            color: view.colors.lines[0]
                            opacity: 0.7
                            antialiasing: true
                        }
                    }
                }
                SkinableImage { x: -34; y: -55; address: "fishnchips/hook" }
            }
            SkinableImage {
                readonly property SeaCreature shark: view.sea.shark

                x: shark.x - width / 2
                y: shark.y - height / 2
                z: view.sea.attacked ? 4 : shark.far ? 0 : 2 // it hides the catch only when it comes for it
                width: shark.far ? 84 : 150
                height: width
                opacity: shark.opacity
                mirror: !shark.right
                rotation: view.sea.attacked ? 0 : 3 * Math.sin(view.beat / 2)
                address: view.sea.biting ? "fishnchips/shark bites" : "fishnchips/shark"
            }
            SharkBite { id: leftovers; z: 4; x: view.sea.hookX; y: view.sea.hookY + 12 }
        }
    }
    Item {
        id: danger

        readonly property real edge: 64 * Math.max(1, height / 638)

        width: view.width
        height: view.height
        opacity: view.sea.attacked ? 1 : 0
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: 400 } }
        // Only its red edges are drawn: the middle is empty, and would cost as much.
        Repeater {
            model: [
                Qt.rect(0, 0, danger.width, danger.edge),
                Qt.rect(0, danger.height - danger.edge, danger.width, danger.edge),
                Qt.rect(0, danger.edge, danger.edge, danger.height - 2 * danger.edge),
                Qt.rect(danger.width - danger.edge, danger.edge, danger.edge, danger.height - 2 * danger.edge)
            ]

            Item {
                required property rect modelData

                x: modelData.x
                y: modelData.y
                width: modelData.width
                height: modelData.height
                clip: true

                SkinableImage { x: -parent.x; y: -parent.y; transform: Scale { yScale: danger.height / 638 } address: "fishnchips/danger" }
            }
        }
    }
    Rectangle { anchors.fill: parent; color: "transparent"; radius: Theme.radius.panel; border { width: 3; color: view.colors.rim } }
    Connections {
        target: view.sea
        function onEaten() {
            leftovers.play();
        }
    }
}
