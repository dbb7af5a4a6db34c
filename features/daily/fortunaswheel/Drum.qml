pragma ComponentBehavior: Bound

import QtQuick
import Casino.FortunasWheel
import Casino.Ui

/// The drum: flat tiles, squeezed and shaded by their angle. Its origin is its middle.
Item {
    id: drum

    required property FortunaReel reel
    required property fortunaCredit credit
    property var prizes: []
    readonly property string art: "fortunaswheel/graphics/wheel/" + credit.key
    readonly property var colors: AssetManager.palette("fortunaswheel")
    /// Few prizes go round more than once.
    readonly property int tileCount: prizes.length * Math.ceil(6 / Math.max(1, prizes.length))

    function edge(degrees: real): real {
        return 236 * Math.sin(Math.max(-90, Math.min(90, degrees)) * Math.PI / 180);
    }

    component Arrow: Item {
        id: arrow

        property int side

        transform: Scale { xScale: -arrow.side }

        SkinableImage {
            id: marker
            x: -324 - (drum.reel.engaged ? 0 : 44)
            y: -56
            address: drum.art + "/marker"

            Behavior on x { NumberAnimation { duration: 200; easing.type: Easing.OutBack } }
        }
        NumberAnimation { id: springBack; target: marker; property: "rotation"; to: 0; duration: 250; easing.type: Easing.OutQuad }
        Connections {
            target: drum.reel
            enabled: drum.reel.engaged

            function onFieldPassed(speed: real) {
                springBack.from = Math.max(-30, Math.min(30, -speed * 500 / 60));
                springBack.restart();
            }
        }
    }

    Repeater {
        model: drum.tileCount

        Item {
            id: tile

            required property int index
            readonly property var prize: drum.prizes[index % drum.prizes.length]
            readonly property bool main: index % drum.prizes.length === 0
            readonly property real place: index - drum.reel.front
            readonly property real angle: 45 * (place - drum.tileCount * Math.round(place / drum.tileCount))
            readonly property real facing: Math.max(0, Math.cos(angle * Math.PI / 180))

            visible: Math.abs(angle) < 110
            x: -206
            y: drum.edge(angle - 22.5)
            width: 412
            height: 180
            transform: Scale {
                origin.x: 206
                xScale: (178 + 28 * tile.facing) / 206
                yScale: (drum.edge(tile.angle + 22.5) - tile.y + 0.5) / 180
            }

            SkinableImage { anchors.fill: parent; address: tile.main ? "fortunaswheel/main tile" : drum.art + "/tile" }
            RewardPicture { x: 42; y: 16; width: 148; height: 148; reward: tile.prize; counted: true }
            Caption {
                x: 196
                y: 30
                width: 176
                height: 84
                text: tile.prize.amountPlain
                size: 72
                color: tile.main ? drum.colors.onGold : drum.colors.gold
            }
            Caption {
                x: 196
                y: 112
                width: 176
                height: 36
                text: tile.prize.countedName
                family: Theme.font.text
                size: Theme.size.title
                color: tile.main ? drum.colors.onGold : drum.colors.light
            }
            Shine { anchors.fill: parent; running: tile.main; rest: 600 }
        }
    }
    SkinableImage { x: -210; y: -238; width: 420; height: 476; address: "fortunaswheel/drum shade" }
    SkinableImage { x: -240; y: -244; address: "fortunaswheel/drum rim" }
    SkinableImage { x: 160; y: -244; address: "fortunaswheel/drum rim"; mirror: true }
    Arrow { side: -1 }
    Arrow { side: 1 }
}
