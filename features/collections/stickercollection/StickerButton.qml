import QtQuick
import Casino.Stickers
import Casino.Ui

/// A sticker that can be tapped.
TapPlate {
    id: button

    property stickerObject record
    property alias badges: sticker.badges
    property alias gaps: sticker.gaps
    property string note

    signal clicked

    look: ""
    clickSoundAddress: "stickercollection/sounds/fly_1"
    implicitWidth: 150
    implicitHeight: width * 262 / 190
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: note ? record.title + ", " + note : record.title
    Accessible.onPressAction: button.click()

    Sticker { id: sticker; width: button.width; record: button.record; badges: true }
}
