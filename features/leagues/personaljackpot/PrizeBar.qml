pragma ComponentBehavior: Bound

import QtQuick
import Casino.PersonalJackpot
import Casino.Ui

/// The ladder of prizes, the whole jackpot at its top. A gold arrow climbs to the one within reach.
Plate {
    id: bar

    required property LuckyDraw draw
    /// How many numbers the player could hold.
    property int total: 6

    readonly property var colors: AssetManager.palette("personaljackpot")
    readonly property var prizes: draw.prizes
    readonly property var steps: prizes.slice(0, -1)
    readonly property real pitch: (height - 232) / Math.max(4, steps.length)
    /// Its letters grow with it.
    readonly property real large: Math.min(1.25, (height - 232) / 372)
    /// A prize for each hit from the second on: only then is it known which is for how many.
    readonly property bool byHits: prizes.length === total - 1
    readonly property luckyPrize best: prizes[prizes.length - 1] ?? none
    property luckyPrize none

    /// From the lowest prize up.
    function yOf(field: int): real {
        return field >= steps.length ? 70 : 228 + (steps.length - 1 - field) * pitch + (pitch - 11) / 2 - 33;
    }

    look: "panel"
    width: 340
    height: 604

    SkinableImage { x: 10; y: 10; width: 320; height: 208; address: "personaljackpot/jackpot card" }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 118
        width: Math.min(implicitWidth, 280)
        size: 48
        text: bar.best.amountText || PersonalJackpot.jackpotSizeText
    }
    Caption {
        x: 34
        y: 180
        width: 272
        height: 24
        text: bar.byHits ? Tr.text("personaljackpot.jackpot_hits", {amount: bar.total}) : Tr.text("personaljackpot.whole")
        size: Theme.size.text
        color: "#FFFFFF"
    }
    Repeater {
        model: RecordModel { records: bar.steps }

        Plate {
            id: step

            required property luckyPrize record
            required property int index
            readonly property bool safe: index <= bar.draw.safeField
            readonly property bool next: !safe && index === bar.draw.possibleField
            readonly property int hits: bar.byHits ? index + 2 : 0

            look: safe ? "done" : next ? "chosen" : "row"
            opacity: safe || next ? 1 : 0.8
            x: 14
            y: 228 + (bar.steps.length - 1 - index) * bar.pitch
            width: 312
            height: bar.pitch - 11

            Accessible.role: Accessible.StaticText
            Accessible.name: hits > 0 ? name.text + ": " + record.amountText : record.amountText

            Behavior on opacity { NumberAnimation { duration: 500 } }

            Caption {
                id: name
                visible: step.hits > 0
                x: 20
                y: parent.height * 0.12
                width: Math.min(implicitWidth, 110 * bar.large)
                height: parent.height * 0.44
                text: Tr.text("personaljackpot.hits", {amount: step.hits})
                size: Math.min(22 * bar.large, step.height * 0.34)
                color: Ink.main
            }
            Row {
                x: 22
                y: parent.height * 0.62
                spacing: 3

                Repeater {
                    model: step.hits

                    Rectangle {
                        required property int index
                        width: Math.min(14 * bar.large, step.height * 0.2)
                        height: width
                        radius: width / 2
                        color: index < bar.draw.hits ? bar.colors.hit : "transparent"
                        border { width: index < bar.draw.hits ? 0 : 1.5; color: Ink.soft }
                    }
                }
            }
            Amount {
                x: step.hits > 0 ? Math.max(132, 132 * bar.large) : 18
                width: parent.width - x - 18
                height: parent.height
                text: step.record.amountText
                font.pixelSize: (step.next ? 34 : 28) * bar.large
                horizontalAlignment: Text.AlignRight
                verticalAlignment: Text.AlignVCenter
            }
            Tick { visible: step.safe; x: parent.width - 22; y: -8; width: 30; height: 30 }
        }
    }
    SkinableImage {
        visible: bar.draw.possibleField >= 0
        x: -28
        y: bar.yOf(bar.draw.possibleField)
        width: 56
        height: 66
        address: "personaljackpot/arrow"

        Behavior on y { NumberAnimation { duration: 500; easing.type: Easing.InOutQuad } }
    }
}
