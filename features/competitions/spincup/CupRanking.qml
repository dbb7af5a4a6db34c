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
    /// The player's own, from 0; -1 while he has none.
    property int ownRow: -1

    // The rows in sight.
    readonly property int first: rowAt(contentY)
    readonly property int last: rowAt(contentY + height)

    function rowAt(y: real): int {
        return Math.floor(y < 217 ? (y - 6) / 70 : (y - 217) / 48 + 3);
    }
    function topOf(row: int): real {
        return row < 3 ? 6 + row * 70 : 217 + (row - 3) * 48;
    }
    function follow() {
        const wanted = topOf(Math.max(0, ownRow)) + 30 - height / 2;
        scroll.to = Math.max(0, Math.min(contentHeight - height, wanted));
        scroll.restart();
    }
    function take() {
        players.records = SpinCup.ranking;
        ownRow = players.rowOf(SpinCup.player.userId);
    }

    clip: true
    contentHeight: topOf(players.count) + 8
    Component.onCompleted: take()
    onVisibleChanged: if (visible) follow()
    onContentHeightChanged: follow()
    onPlaceChanged: {
        if (place < before)
            chime.play();
        before = place;
    }
    onOwnRowChanged: follow()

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
            required property int index
            readonly property bool near: index >= ranking.first && index <= ranking.last
            /// What the row says: it stands still while nobody sees it, and is made when somebody first does.
            property racePlayer shown
            property bool met: false

            function tell() {
                if (!visible)
                    return;
                shown = record;
                met = true;
            }
            function place() {
                const top = ranking.topOf(index);
                if (!visible || !met)
                    y = top;
                else if ((glide.running ? glide.to : y) !== top) {
                    glide.to = top;
                    glide.restart();
                }
            }

            width: 400
            height: index < 3 ? 64 : 44
            z: record.own ? 1 : 0
            visible: near || glide.running
            onVisibleChanged: tell()
            onIndexChanged: place()
            onRecordChanged: tell()
            Component.onCompleted: {
                place();
                tell();
            }

            NumberAnimation { id: glide; target: holder; property: "y"; duration: 500; easing.type: Easing.InOutQuad }
            Repeater {
                model: holder.met ? 1 : 0

                CupRow { record: holder.shown; tall: holder.index < 3; height: holder.height }
            }
        }
    }
    SkinableAudioInjector { id: chime; address: "spincup/sounds/rise"; feature: "spincup" }
}
