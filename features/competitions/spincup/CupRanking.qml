pragma ComponentBehavior: Bound

import QtQuick
import Casino.Racing
import Casino.SpinCup
import Casino.Ui

/// All who take part: three tall rows, and slim ones below. Rows glide to their new places, and the view follows the
/// player's own.
Flickable {
    id: ranking

    readonly property int place: SpinCup.player.place
    property int before: 0

    function topOf(place: int): real {
        return place <= 3 ? 6 + (place - 1) * 70 : 217 + (place - 4) * 48;
    }
    function follow() {
        const wanted = topOf(place) + 30 - height / 2;
        scroll.to = Math.max(0, Math.min(contentHeight - height, wanted));
        scroll.restart();
    }
    function take() {
        players.records = SpinCup.players;
    }

    clip: true
    contentHeight: topOf(players.count + 1) + 8
    Component.onCompleted: take()
    onVisibleChanged: if (visible) follow()
    onContentHeightChanged: follow()
    onPlaceChanged: {
        if (place < before)
            chime.play();
        before = place;
        follow();
    }

    // However often the race changes: more than that nobody can read.
    Timer { id: pace; interval: 300; onTriggered: ranking.take() }
    Connections {
        target: SpinCup
        function onChanged() {
            if (!pace.running)
                pace.start();
        }
    }
    NumberAnimation { id: scroll; target: ranking; property: "contentY"; duration: 1000; easing.type: Easing.InOutQuad }
    Repeater {
        model: RecordModel { id: players; key: "userId" }

        Item {
            id: holder

            required property racePlayer record
            readonly property bool inSight: y < ranking.contentY + ranking.height + 30 && y + height > ranking.contentY - 30
            /// A row is made when it first comes into sight, and stands still while it is out of it.
            property bool met: false
            property racePlayer shown

            function follow() {
                if (!inSight)
                    return;
                shown = record;
                met = true;
            }

            width: 400
            height: record.place <= 3 ? 64 : 44
            y: ranking.topOf(record.place)
            z: record.own ? 1 : 0
            visible: inSight
            onInSightChanged: follow()
            onRecordChanged: follow()
            Component.onCompleted: follow()

            Behavior on y { NumberAnimation { duration: 500; easing.type: Easing.InOutQuad } }
            Repeater {
                model: holder.met ? 1 : 0

                CupRow { record: holder.shown; height: holder.height }
            }
        }
    }
    SkinableAudioInjector { id: chime; address: "spincup/sounds/rise"; feature: "spincup" }
}
