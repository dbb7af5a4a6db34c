pragma ComponentBehavior: Bound

import QtQuick
import Casino.Penthouse
import Casino.Ui

/// The lift between its floors, in 340 x 608. What happens is shown in its order, and a ride keeps the rest waiting.
Plate {
    id: tower

    /// The floor as the desk below tells it, and what stands behind the doors.
    property penthouseData shown
    property penthouseData behind
    readonly property bool moving: trip.running
    /// The spins have run out: the lift rides down, and the doors open on the first floor.
    readonly property bool falls: trip.running ? trip.news.modifiedBy === PenthouseNews.LevelFailed
        : opening.running && behind.modifiedBy === PenthouseNews.LevelFailed
    readonly property penthouseData fall: trip.news

    property var waiting: []
    property real gap: 0 // of the doors, from 0 to 1
    property real way: 0 // floors of a ride that are done
    readonly property bool upwards: trip.floors > 0
    readonly property int floorNumber: way === 0 ? behind.level
        : upwards ? trip.news.level - (way < 0.5 ? 1 : 0)
        : -trip.floors - Math.floor(way)

    function follow(news) {
        waiting.push(news);
        playNext();
    }
    function playNext() {
        while (waiting.length > 0 && !trip.running)
            play(waiting.shift());
    }
    function play(news) {
        switch (news.modifiedBy) {
        case PenthouseNews.Init:
            shown = news;
            open(news);
            break;
        case PenthouseNews.Progress:
            shown = news;
            break;
        case PenthouseNews.LevelSuccess:
            win.play();
            shown = news;
            break;
        case PenthouseNews.LevelFailed:
            fail.play();
            ride(news, -news.failedAtLevel);
            break;
        case PenthouseNews.Proceed:
            ride(news, 1);
            break;
        case PenthouseNews.Collect:
            ride(news, -news.collectedAtLevel);
            break;
        }
    }
    function show(news) {
        shown = news;
    }
    function ride(news, floors: int) {
        trip.news = news;
        trip.floors = floors;
        trip.start();
    }
    function open(news) {
        way = 0;
        behind = news;
        prize.visible = false;
        reward.run(0, news.targetReward);
        opening.restart();
        doorOpen.play();
    }

    look: "on art"
    width: 340
    height: 608

    SequentialAnimation {
        id: trip

        property penthouseData news
        property int floors: 0

        onFinished: breath.start()

        ScriptAction { script: { opening.stop(); doorClose.play(); } }
        NumberAnimation { target: tower; property: "gap"; to: 0; duration: 2700; easing.type: Easing.InOutQuad }
        ScriptAction { script: tower.show(trip.news) }
        NumberAnimation { target: tower; property: "way"; from: 0; to: Math.abs(trip.floors); duration: trip.floors ? 1000 : 0 }
        ScriptAction { script: tower.open(trip.news) }
    }
    Timer { id: breath; interval: 1; onTriggered: tower.playNext() } // a ride can't begin while another one ends
    NumberAnimation { id: opening; target: tower; property: "gap"; to: 1; duration: 2600; easing.type: Easing.InOutQuad }
    NumberTicker { id: reward; duration: 2600; easing.type: Easing.InQuad; onFinished: { prize.visible = true; pop.restart(); } }
    SkinableAudioInjector { id: win; address: "penthouseparty/audio/win"; feature: "penthouseparty" }
    SkinableAudioInjector { id: fail; address: "penthouseparty/audio/fail"; feature: "penthouseparty" }
    SkinableAudioInjector { id: doorOpen; address: "penthouseparty/audio/door_open"; feature: "penthouseparty" }
    SkinableAudioInjector { id: doorClose; address: "penthouseparty/audio/door_close"; feature: "penthouseparty" }

    component Doors: Item {
        width: 224
        height: 306

        SkinableImage { y: -41; address: "penthouseparty/slab"; visible: tower.way > 0 }
        SkinableImage { x: -92 * tower.gap; address: "penthouseparty/door" }
        SkinableImage { x: 112 + 92 * tower.gap; address: "penthouseparty/door"; mirror: true }
    }

    Item {
        x: 58
        y: 146
        width: 224
        height: 306
        clip: true

        Item {
            visible: tower.gap > 0
            anchors.fill: parent

            SkinableImage { address: "penthouseparty/party " + Math.max(1, Math.min(4, tower.behind.level)) }
            Amount {
                visible: !prize.visible
                x: 26
                y: 84
                width: 172
                height: 64
                text: reward.text
                font.pixelSize: 46
                style: Text.Outline
                styleColor: AssetManager.color("penthouseparty/palette/edge")
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
            Lettering {
                id: prize
                visible: false
                x: 112 - width / 2
                y: 116 - height / 2
                width: Math.min(implicitWidth, 172)
                size: 50
                arc: 0.08
                text: tower.behind.rewardText
                Accessible.role: Accessible.StaticText
                Accessible.name: text + " " + Tr.text("penthouseparty.chips")

                SequentialAnimation {
                    id: pop
                    ScaleAnimator { target: prize; to: 1.15; duration: Theme.motion.press; easing.type: Easing.OutQuad }
                    ScaleAnimator { target: prize; to: 1; duration: Theme.motion.release; easing.type: Easing.OutBack }
                }
            }
        }
        Repeater {
            model: 2

            Doors {
                required property int index
                readonly property real passing: tower.way - Math.floor(tower.way)

                visible: index === 0 || tower.way > 0
                y: 347 * (tower.upwards ? passing - index : index - passing)
            }
        }
    }
    SkinableImage { x: 100; y: 84; address: "penthouseparty/sign" }
    Repeater {
        model: 3

        Caption {
            required property int index

            x: 111 + index * 40
            y: 96
            width: 38
            height: 50
            text: String(Math.max(0, tower.floorNumber)).padStart(3, "0").slice(-3)[index]
            size: 42
            color: AssetManager.color(index < 2 ? "penthouseparty/palette/lamp" : "penthouseparty/palette/lit")
        }
    }
}
