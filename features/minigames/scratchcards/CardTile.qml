import QtQuick
import Casino.Ui

/// A tile of a card: covered, chosen by the player, or turned up afterwards to show what else there was.
TapPlate {
    id: tile

    /// "covered", "chosen" or "rest".
    property string face: "covered"
    /// "chips", "joker", "deluxe" or "prize".
    property string kind: "chips"
    property string picture
    property string amount
    property bool isChips: true
    /// Turns before the eyes of the player; else it is turned already.
    property bool animated: true
    property bool turning: false
    property string shownFace: "covered"

    signal clicked

    function show() {
        shownFace = face;
    }

    look: ""
    width: 140
    height: 140
    interactable: face === "covered"
    onTapped: clicked()
    onFaceChanged: animated ? flip.restart() : show()
    Component.onCompleted: show()
    transform: Rotation { id: rotation; origin.x: 70; origin.y: 70; axis { x: 1; y: 0; z: 0 } }

    Accessible.role: interactable ? Accessible.Button : Accessible.StaticText
    Accessible.onPressAction: tile.click()

    SequentialAnimation {
        id: flip
        // The question mark of a prize card is pressed in first.
        PropertyAction { target: mark; property: "visible"; value: tile.kind === "prize" }
        PauseAnimation { duration: tile.kind === "prize" ? 200 : 0 }
        NumberAnimation { target: rotation; property: "angle"; from: 0; to: 90; duration: 150 }
        ScriptAction { script: tile.show() }
        NumberAnimation { target: rotation; property: "angle"; from: -90; to: 0; duration: 150 }
    }
    SkinableImage {
        visible: tile.shownFace === "covered"
        address: "threeluckysymbols/covered " + (tile.kind === "deluxe" ? "gold" : "silver")
    }
    SkinableImage {
        id: mark
        visible: false
        opacity: tile.shownFace === "covered" ? 1 : 0
        address: "threeluckysymbolsprize/graphics/tile-questionmark-pressed"
    }
    SkinableImage { visible: tile.shownFace === "chosen"; x: -20; y: -20; address: "threeluckysymbols/chosen" }
    SkinableImage { visible: tile.shownFace === "rest"; address: "threeluckysymbols/rest " + tile.kind }
    Item {
        anchors.fill: parent
        visible: tile.shownFace !== "covered"
        opacity: tile.shownFace === "rest" ? 0.62 : 1

        SkinableImage { x: 24; y: 8; width: 92; height: 92; address: tile.picture }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: tile.amount !== ""
            y: 102
            spacing: 4

            SkinableImage {
                anchors.verticalCenter: parent.verticalCenter
                width: 26
                height: 26
                address: tile.isChips ? "icons/chips" : "icons/joker"
            }
            Amount {
                width: Math.min(implicitWidth, 96)
                height: 32
                text: tile.amount
                color: AssetManager.color("threeluckysymbols/palette/value")
                font.pixelSize: 26
                verticalAlignment: Text.AlignVCenter
            }
        }
    }
    Loader {
        active: tile.turning
        anchors.centerIn: parent
        width: 64
        height: 64
        sourceComponent: BusyRing { }
    }
}
