import QtQuick
import Casino.Ui

/// A place over the field: a tap puts a beetle there, another one takes it away.
TapPlate {
    id: place

    required property int index
    property bool taken: false
    property bool lit: false

    signal clicked

    look: ""
    width: 64
    height: 64
    minTimeBetweenClicks: 0.5 // two quick taps would take the beetle away again
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text(taken ? "zudezuziv.position_taken" : "zudezuziv.position", {position: index + 1})
    Accessible.onPressAction: place.click()

    SkinableImage { address: "zudezuziv/place " + (place.taken ? "taken" : place.lit ? "ready" : "free") }
}
