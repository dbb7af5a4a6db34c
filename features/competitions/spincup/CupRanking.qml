pragma ComponentBehavior: Bound

import QtQuick
import Casino.Racing
import Casino.SpinCup
import Casino.Ui

/// All who take part: three tall rows, and slim ones below. Rows glide to their new places, and the view follows the
/// player's own.
Flickable {
    id: ranking

    readonly property racePlayer own: SpinCup.player
    readonly property var colors: AssetManager.palette(SpinCup.world)

    function topOf(place: int): real {
        return place <= 3 ? 6 + (place - 1) * 70 : 217 + (place - 4) * 48;
    }
    function follow() {
        const wanted = topOf(own.place) + 30 - height / 2;
        scroll.to = Math.max(0, Math.min(contentHeight - height, wanted));
        scroll.restart();
    }

    clip: true
    contentHeight: topOf(rows.count + 1) + 8
    onVisibleChanged: if (visible) follow()
    onContentHeightChanged: follow()

    property int before: 0
    readonly property int place: own.place
    onPlaceChanged: {
        if (place < before)
            chime.play();
        before = place;
        follow();
    }

    NumberAnimation { id: scroll; target: ranking; property: "contentY"; duration: 1000; easing.type: Easing.InOutQuad }
    Repeater {
        id: rows
        model: RecordModel { records: SpinCup.players; key: "userId" }

        Item {
            id: holder

            required property racePlayer record

            width: 400
            height: record.place <= 3 ? 64 : 44
            y: ranking.topOf(record.place)
            z: record.own ? 1 : 0

            Behavior on y { NumberAnimation { duration: 500; easing.type: Easing.InOutQuad } }
            Repeater {
                // Only rows in sight are drawn.
                model: holder.y < ranking.contentY + ranking.height + 60 && holder.y + holder.height > ranking.contentY - 60 ? 1 : 0

                CupRow { record: holder.record; height: holder.height }
            }
        }
    }
    SkinableAudioInjector { id: chime; address: "spincup/sounds/rise"; feature: "spincup" }
}
