import QtQuick
import Casino.Profile
import Casino.Ui

/// A row of a picker, of which one is selected.
TapPlate {
    id: item

    property string text
    property string picture
    property bool selected

    look: selected ? "own" : "row"
    holdThreshold: 0
    implicitHeight: Theme.measure.row

    Accessible.role: Accessible.RadioButton
    Accessible.name: text
    Accessible.checked: selected
    Accessible.onPressAction: item.click()

    SkinableImage {
        address: item.picture
        x: Theme.space.inner
        anchors.verticalCenter: parent.verticalCenter
        width: 44
        height: 44
    }
    Label {
        x: 74
        width: mark.x - x - Theme.space.row
        anchors.verticalCenter: parent.verticalCenter
        text: item.text
    }
    ChoiceMark {
        id: mark
        on: item.selected
        x: item.width - width - Theme.space.inner
        anchors.verticalCenter: parent.verticalCenter
    }
}
