pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotWheel
import Casino.Ui

/// The turning wheel with its twelve amounts. Its origin is the middle; the first field is the jackpot.
Item {
    id: disc

    required property jackpotFields fields
    /// The cast: "normal", "joker" or "jumbo".
    required property string cast
    /// The winning field stays lit.
    property bool won: false
    readonly property alias wheel: spinner
    readonly property var colors: AssetManager.palette("jackpotwheel")
    property int flashes: 0

    function flashWinner() {
        flashes = 5;
        flashing.restart();
    }

    Wheel {
        id: spinner
        anchors.centerIn: parent
        width: 604
        height: 604
        fieldCount: 12
        turns: 3
        duration: 8000
        jitter: 0.93
        // Long and slow towards the end, so that the last fields tick by one at a time.
        easing.type: Easing.Bezier
        easing.bezierCurve: [0.12, 0.36, 0.14, 1, 1, 1]

        SkinableImage { anchors.fill: parent; address: `jackpotwheel/${disc.cast}/disc` }
        Repeater {
            model: 12

            WheelField {
                id: field

                readonly property bool winner: disc.won && index === disc.fields.winning
                readonly property bool isJackpot: index === 0

                wheel: spinner
                lit: (winner && disc.flashes === 0) || (spinner.spinning && spinner.currentField === index)

                SkinableImage {
                    x: 70
                    y: -84
                    opacity: field.light * (disc.won ? 1 : 0.55)
                    address: `jackpotwheel/${disc.cast}/lit field`
                }
                Caption {
                    visible: field.isJackpot
                    x: 274 - width
                    y: -38
                    width: Math.min(implicitWidth, 170)
                    height: 28
                    text: Theme.buttonText(Tr.text("jackpot.type_jackpot"))
                    size: 25
                    color: disc.colors.onLight
                }
                Caption {
                    x: 274 - width
                    y: field.isJackpot ? -14 : -20
                    width: Math.min(implicitWidth, 190)
                    height: 40
                    text: disc.fields.texts[field.index] ?? ""
                    size: 32
                    color: field.isJackpot ? disc.colors.onGold
                        : field.winner ? disc.colors.onLight
                        : field.index % 2 ? disc.colors.light
                        : disc.colors.gold
                }
            }
        }
    }
    SkinableImage { anchors.centerIn: parent; address: `jackpotwheel/${disc.cast}/hub` }
    SkinableImage { id: pointer; x: 280; y: -46; address: "jackpotwheel/pointer"; transformOrigin: Item.Right }
    NumberAnimation {
        id: flick
        target: pointer
        property: "rotation"
        from: 7
        to: 0
        duration: 180
        easing.type: Easing.OutBack
    }
    Connections {
        target: spinner
        function onPassed() { flick.restart(); }
    }
    Timer {
        id: flashing
        interval: 200
        repeat: true
        triggeredOnStart: true
        onTriggered: {
            if (disc.flashes === 0) {
                stop();
                return;
            }
            spinner.flash(disc.fields.winning);
            --disc.flashes;
        }
    }
}
