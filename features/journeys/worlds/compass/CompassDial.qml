pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// A brass dial with the six finds around it. Its needle swings, and is drawn to one of them.
Item {
    id: dial

    required property CompassController journey
    property real speed: 0

    function push(force: real) {
        speed += force * 40;
    }

    width: 560
    height: 560

    Glow { anchors.centerIn: parent; width: 820; height: 820; color: Theme.color.glowValue; opacity: 0.5 }
    SkinableImage { anchors.fill: parent; address: "journeyworlds/compass/dial" }
    Repeater {
        model: ["TreasureMapPiece", "Reward", "NextChangeSubtype", "HiddenPath", "NextChangeDifficulty", "HiddenNodes"]

        SkinableImage {
            id: find

            required property int index
            required property string modelData
            readonly property real turn: index * Math.PI / 3
            readonly property bool gone: index !== dial.journey.found && index < dial.journey.folded

            address: "journeyworlds/chapter/events/random/general/preview/" + modelData
            width: 104
            height: 104
            x: dial.width / 2 + Math.sin(turn) * 186 - 52
            y: dial.height / 2 - Math.cos(turn) * 186 - 52
            scale: gone ? 0 : dial.journey.folded > 5 ? 1.3 : 1

            Behavior on scale { NumberAnimation { duration: 250; easing.type: find.gone ? Easing.InBack : Easing.OutBack } }
        }
    }
    SkinableImage { id: needle; address: "journeyworlds/compass/needle"; anchors.centerIn: parent; height: 300 }
    FrameAnimation {
        running: dial.visible
        onTriggered: {
            const time = Math.min(0.05, frameTime), drawn = dial.journey.target >= 0;
            if (drawn) {
                let way = (dial.journey.target * 60 - needle.rotation) % 360;
                way = way > 180 ? way - 360 : way < -180 ? way + 360 : way;
                dial.speed += way * 90 * time;
            }
            dial.speed *= Math.exp(-(drawn ? 10 : 1) * time);
            needle.rotation += dial.speed * time;
        }
    }
}
