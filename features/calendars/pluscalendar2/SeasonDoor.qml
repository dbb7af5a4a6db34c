import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// A button at the lower edge that leads on: a picture, a word, and how it stands.
TapPlate {
    id: door

    property string title
    property string line
    property string picture
    property bool good: false
    default property alias art: art.data

    signal clicked

    look: "card"
    width: 196
    height: 64
    clickSoundAddress: "pluscalendar2/sound/pp2-buttonclick"
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: title + (line ? ", " + line : "")
    Accessible.onPressAction: door.click()

    SkinableImage { x: 12; y: 4; width: 56; height: 56; address: door.picture }
    Item { id: art; x: 10; y: 3; width: 62; height: 58 }
    Caption {
        id: word
        x: 78
        y: 8
        width: Math.min(implicitWidth, door.width - 88)
        height: 28
        text: door.title
        size: 22
        color: Ink.main
    }
    Caption {
        x: 78
        y: 34
        width: Math.min(implicitWidth, door.width - 88)
        height: 22
        text: door.line
        family: Theme.font.text
        size: 16
        color: door.good ? Ink.done : Ink.soft
    }
}
