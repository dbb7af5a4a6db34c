import QtQuick
import Casino.Ui

/// The suitcase that the player keeps.
Item {
    id: own

    property int number: -1
    property bool locked: true

    width: 192
    height: 166

    SkinableImage { anchors.fill: parent; address: own.number < 0 ? "" : "richspoils/case " + own.number % 12 }
    SkinableImage { visible: own.locked; x: 68; y: 82; width: 56; height: 56; address: "richspoils/lock" }
}
