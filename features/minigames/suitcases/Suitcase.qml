import QtQuick
import Casino.Suitcases
import Casino.Ui

/// A closed suitcase on its shelf.
TapPlate {
    id: suitcase

    /// What the backend calls it, from 0.
    required property int number
    required property point place
    property real size: 1
    /// The suitcase may still be opened.
    property bool there: false
    /// The suitcase was tapped, and the answer is on its way.
    property bool asked: false
    property bool fallen: false

    signal clicked
    signal landed

    /// From somewhere above onto its shelf.
    function fall() {
        if (!there)
            return;
        drop.from = place.y - 420 - Math.random() * 280;
        drop.duration = 400 + Math.random() * 400;
        fallen = true;
        drop.restart();
    }
    function glow(delay: int) {
        wait.duration = delay;
        wave.restart();
    }
    function hide() {
        drop.stop();
        wave.stop();
        light.opacity = 0;
        fallen = false;
    }

    look: ""
    width: 150 * size
    height: 130 * size
    x: place.x - width / 2
    y: place.y - height
    visible: there && fallen
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("richspoils.suitcase", {number: number + 1})
    Accessible.onPressAction: suitcase.click()

    Glow {
        id: light
        anchors.centerIn: parent
        width: parent.width * 1.5
        height: width
        color: AssetManager.color("richspoils/palette/offer")
        opacity: 0
    }
    SkinableImage { anchors.fill: parent; address: "richspoils/case " + suitcase.number % 12 }
    Loader { active: suitcase.asked; anchors.centerIn: parent; width: suitcase.height / 2; height: width; sourceComponent: BusyRing { } }
    NumberAnimation {
        id: drop
        target: suitcase
        property: "y"
        to: suitcase.place.y - suitcase.height
        easing.type: Easing.OutQuad
        onFinished: suitcase.landed()
    }
    SequentialAnimation {
        id: wave

        PauseAnimation { id: wait }
        NumberAnimation { target: light; property: "opacity"; from: 0; to: 0.9; duration: 320; easing.type: Easing.OutQuad }
        NumberAnimation { target: light; property: "opacity"; from: 0.9; to: 0; duration: 320; easing.type: Easing.OutQuad }
    }
}
