import QtQuick
import Casino.FishNChips
import Casino.Ui

/// The one button of the sea: it dives away, and comes back with what can be done next.
TapPlate {
    id: button

    property int wanted: FishingButton.None
    property int kind: FishingButton.None
    readonly property var faces: ["", "cast", "reel in", "collect", "again"]
    readonly property string text: [
        "",
        Tr.text("fishnchips.cast"),
        Tr.text("fishnchips.reel_in"),
        Tr.text("fishnchips.collect"),
        Tr.text("fishnchips.again")
    ][kind]

    readonly property var colors: AssetManager.palette("fishnchips")

    signal clicked(int kind)

    function turn() {
        kind = wanted;
    }

    look: ""
    solid: true
    width: 96
    height: 96
    visible: kind !== FishingButton.None
    interactable: kind === wanted && !change.running // the second tap of a quick finger isn't meant for the next word
    onWantedChanged: change.restart()
    onTapped: clicked(kind)

    Accessible.role: Accessible.Button
    Accessible.name: text
    Accessible.onPressAction: button.click()

    Item {
        id: face
        anchors.fill: parent

        SkinableImage { x: -24; y: -20; address: button.kind ? "fishnchips/button " + button.faces[button.kind] : "" }
        Caption {
            x: 9
            y: 49
            width: 78
            height: 26
            text: Theme.buttonText(button.text)
            size: 20
            color: button.kind === FishingButton.Collect ? button.colors.collect : button.colors.button
        }
    }
    SequentialAnimation {
        id: change

        ParallelAnimation {
            NumberAnimation { target: face; property: "scale"; to: 0.5; duration: button.kind ? 200 : 0 }
            NumberAnimation { target: face; property: "y"; to: 100; duration: button.kind ? 200 : 0 }
            NumberAnimation { target: face; property: "opacity"; to: 0; duration: button.kind ? 200 : 0 }
        }
        ScriptAction { script: button.turn() }
        ParallelAnimation {
            NumberAnimation { target: face; property: "scale"; to: 1; duration: 200; easing.type: Easing.OutBack }
            NumberAnimation { target: face; property: "y"; to: 0; duration: 200; easing.type: Easing.OutBack }
            NumberAnimation { target: face; property: "opacity"; to: 1; duration: 120 }
        }
    }
    // The button calls for a cast.
    SequentialAnimation {
        running: button.kind === FishingButton.Cast && !change.running && button.visible
        PauseAnimation { duration: 4000 }
        SequentialAnimation {
            loops: 2
            ScaleAnimator { target: face; from: 1; to: 1.3; duration: 500; easing.type: Easing.InOutQuad }
            ScaleAnimator { target: face; from: 1.3; to: 1; duration: 500; easing.type: Easing.InOutQuad }
        }
    }
}
