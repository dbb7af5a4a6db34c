pragma ComponentBehavior: Bound

import QtQuick
import Casino.Profile
import Casino.Ui

/// The player's avatar in large, who shows off what has just been put on or bought.
Item {
    id: mannequin

    property alias player: avatar.player
    property alias own: avatar.own
    property alias ring: avatar.ring

    function show(kind: string) {
        (kind === "hat" ? drop : swell).restart();
    }
    function sparkle() {
        sparks.restart();
        bought.play();
    }

    implicitWidth: 198
    height: width

    SkinableAudioInjector { id: pop; address: "profile/pop" }
    SkinableAudioInjector { id: bought; address: "profile/bought" }
    SkinableImage {
        anchors.centerIn: parent
        width: mannequin.width * 260 / 198
        height: width
        address: "profile/rim"
    }
    SkinableImage {
        id: burst
        x: (mannequin.width - width) / 2
        y: -height * 0.72
        address: "profile/burst"
        transformOrigin: Item.Bottom
        opacity: 0
    }
    Avatar { id: avatar; width: mannequin.width; hatSize: 0.76 }
    Item {
        id: stars

        property real flown: 0

        visible: sparks.running
        anchors.centerIn: parent
        opacity: Math.min(1, 3 * (1 - flown))

        Repeater {
            model: 14

            SkinableImage {
                required property int index
                readonly property real distance: mannequin.width * (0.4 + stars.flown * (index % 2 ? 0.65 : 0.4))
                address: "profile/sparkle"
                width: index % 2 ? 40 : 62
                height: width
                x: Math.sin(index * Math.PI / 7) * distance - width / 2
                y: Math.cos(index * Math.PI / 7) * distance - height / 2
                rotation: stars.flown * 120
            }
        }
        NumberAnimation {
            id: sparks
            target: stars
            property: "flown"
            from: 0
            to: 1
            duration: Theme.motion.count
            easing.type: Easing.OutCubic
        }
    }
    SequentialAnimation {
        id: drop

        NumberAnimation { target: avatar; property: "hatLift"; from: 0.7; to: 0; duration: 220; easing.type: Easing.InQuad }
        ScriptAction { script: swell.restart() }
        ParallelAnimation {
            NumberAnimation { target: burst; property: "opacity"; from: 1; to: 0; duration: 700; easing.type: Easing.InCubic }
            NumberAnimation { target: burst; property: "scale"; from: 0.7; to: 1.05; duration: 400; easing.type: Easing.OutCubic }
            SequentialAnimation {
                NumberAnimation { target: avatar; property: "hatLift"; to: 0.14; duration: 130; easing.type: Easing.OutQuad }
                NumberAnimation { target: avatar; property: "hatLift"; to: 0; duration: 320; easing.type: Easing.OutBounce }
            }
        }
    }
    SequentialAnimation {
        id: swell

        ScriptAction { script: pop.play() }
        NumberAnimation { target: mannequin; property: "scale"; to: 0.94; duration: Theme.motion.press }
        NumberAnimation { target: mannequin; property: "scale"; to: 1; duration: Theme.motion.popupIn; easing.type: Easing.OutBack }
    }
}
