import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The stone head. It rises and babbles.
Item {
    id: totem

    property bool plus: false
    property alias talking: voice.talking
    readonly property bool rising: rise.running

    signal risen

    function appear() {
        Sounds.playOneShot("journeyworlds/voice/appear", AudioChannels.SFX, 0.8, 1, JourneyWorlds.name);
        rise.restart();
    }
    function startTalking(seconds: real) {
        head.setAnimation(0, "talk" + (1 + Math.floor(Math.random() * 2)) + "-wave", true);
        voice.startTalking(seconds);
    }
    function stopTalking() {
        voice.stopTalking();
    }

    width: 300
    height: 300

    TotemVoice {
        id: voice
        feature: JourneyWorlds.name
        onTalkingChanged: if (!talking) head.setAnimation(0, "idle" + (1 + Math.floor(Math.random() * 2)), true)
    }
    SkinableSkeletonGraphic {
        id: head
        address: totem.plus ? "journeyworlds/guide/totem plus" : "journeyworlds/guide/totem"
        startingAnimation: "idle1"
        width: 300
        height: 300

        SkinableImage {
            visible: voice.mouth !== "nomouth"
            address: visible ? "journeyworlds/guide/mouth-" + voice.mouth : ""
            // The slot of the smaller head with the crystals lies elsewhere.
            x: totem.plus ? 127 : 137
            y: totem.plus ? 188 : 174
            scale: totem.plus ? 0.82 : 1
        }
    }
    NumberAnimation {
        id: rise
        target: head
        property: "y"
        from: 320
        to: 0
        duration: 600
        easing.type: Easing.OutBack
        easing.overshoot: 1.2
        onFinished: totem.risen()
    }
}
