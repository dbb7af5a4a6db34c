pragma ComponentBehavior: Bound

import QtQuick
import Casino.Shop
import Casino.Ui

/// The golden track of the payment bar, with its rewards as stations. Large, it tells their amounts and prices.
Item {
    id: track

    required property paymentProgress bar
    /// From 0 for the slim one to 1 for the large one.
    property real largeness: 1
    property real fill: bar.fill
    readonly property real length: width - 36
    readonly property real stationSize: 42 + 14 * largeness

    /// The fill has come to a station.
    signal reached

    height: 60 + 44 * largeness

    Plate {
        look: "track"
        y: (track.height - height) / 2
        width: track.length
        height: 16

        Plate {
            look: "fill value"
            visible: track.fill > 0
            x: 2.5
            y: 2.5
            width: Math.max(height, (track.length - 5) * track.fill)
            height: 11
        }
    }
    Repeater {
        model: RecordModel { records: track.bar.stations }

        Item {
            id: station

            required property paymentStation record
            readonly property var reward: RewardHelper.of(record.reward)[0]
            readonly property bool done: record.reached && track.fill >= record.place - 0.001
            property bool stands: false

            x: track.length * record.place
            y: track.height / 2
            Component.onCompleted: stands = true
            onDoneChanged: {
                if (!done || !stands)
                    return;
                pop.restart();
                track.reached();
            }

            Plate {
                id: disc

                look: station.done ? "best" : "card"
                anchors.centerIn: parent
                width: 56
                height: 56
                scale: track.stationSize / width

                RewardPicture { id: picture; anchors { fill: parent; margins: 4 } reward: station.reward }
                Tick { visible: station.done; x: 38; y: 34; width: 24; height: 24 }
            }
            Caption {
                visible: track.largeness > 0.5
                anchors.horizontalCenter: parent.horizontalCenter
                y: -disc.height / 2 - height - 2
                text: station.reward?.amountPlain ?? ""
                color: Ink.value
                size: Theme.size.text
            }
            Caption {
                visible: track.largeness > 0.5 && !station.done
                anchors.horizontalCenter: parent.horizontalCenter
                y: disc.height / 2 + 3
                text: station.record.price
                color: Ink.soft
                family: Theme.font.text
                size: Theme.size.small
            }
            NumberAnimation {
                id: pop
                target: station
                property: "scale"
                from: 1.7
                to: 1
                duration: 500
                easing.type: Easing.OutBack
            }
        }
    }
}
