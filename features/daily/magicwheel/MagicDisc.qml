pragma ComponentBehavior: Bound

import QtQuick
import Casino.MagicWheel
import Casino.Ui

/// The wheel with its rim, its crystal ball and the wand that points at a field. Its origin is the wheel's middle.
Item {
    id: disc

    required property magicPrize prize
    /// The winning field stays lit.
    property bool won: false
    readonly property alias wheel: spinner
    readonly property var colors: AssetManager.palette("daily")

    Wheel {
        id: spinner
        anchors.centerIn: parent
        width: 616
        height: 616
        fieldCount: 20
        clockwise: false
        jitter: 1
        snapDuration: 300
        easing.type: Easing.Bezier
        easing.bezierCurve: [0.2, 0, 0.1, 1, 1, 1]
        onPassed: flick.restart()

        SkinableImage { anchors.fill: parent; address: "magicbonuswheel/disc" }
        Repeater {
            model: 20

            WheelField {
                id: field

                readonly property bool winner: disc.won && index === disc.prize.winningFieldIndex

                wheel: spinner
                lit: winner || (spinner.spinning && spinner.currentField === index)

                SkinableImage {
                    x: 80
                    y: -60
                    visible: field.index === disc.prize.bestField
                    address: visible ? "magicbonuswheel/best field" : ""
                }
                SkinableImage { x: 80; y: -60; opacity: field.light * (field.winner ? 1 : 0.6); address: "magicbonuswheel/lit field" }
                Caption {
                    x: 288 - width
                    y: -20
                    width: Math.min(implicitWidth, 166)
                    height: 40
                    text: disc.prize.fieldTexts[field.index]
                    size: Theme.size.amount
                    color: field.winner ? disc.colors.onGold : field.index === disc.prize.bestField ? disc.colors.gold : disc.colors.light
                }
            }
        }
    }
    SkinableImage { anchors.centerIn: parent; address: "magicbonuswheel/hub" }
    SkinableImage { x: 300; y: -20; address: "magicbonuswheel/wand" }
    SkinableImage { id: star; x: 262; y: -80; address: "magicbonuswheel/star" }
    NumberAnimation {
        id: flick
        target: star
        property: "rotation"
        from: 16
        to: 0
        duration: 260
        easing.type: Easing.OutBack
    }
}
