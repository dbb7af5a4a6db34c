import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// An amount of the season's own currency, or of another thing, on a small plate.
Plate {
    id: tag

    property string text
    property real size: Theme.size.section
    property string icon: BonusLook.picture("images/currency/currency_icon")

    look: "pill plain"
    implicitWidth: words.implicitWidth + picture.width + size * 1.1
    implicitHeight: Math.round(size * 1.55)

    SkinableImage {
        id: picture
        x: tag.size * 0.45
        anchors.verticalCenter: parent.verticalCenter
        width: tag.icon ? tag.size * 1.3 : 0
        height: width
        address: tag.icon
    }
    Caption {
        id: words
        x: picture.x + picture.width + tag.size * 0.12
        anchors.verticalCenter: parent.verticalCenter
        text: tag.text
        size: tag.size
        color: Ink.value
    }
}
