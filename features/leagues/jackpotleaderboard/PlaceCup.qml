import QtQuick
import Casino.Ui

/// A cup for the first three places, and for all others a medal with the number.
SkinableImage {
    id: cup

    property int place: 1
    property string text: place
    readonly property var colors: AssetManager.palette("personaljackpotleague")

    height: width
    address: "personaljackpotleague/roundwinlayer/" + (place >= 1 && place <= 3 ? place : "medal")

    Caption {
        visible: cup.place > 3
        x: cup.width * 0.27
        y: cup.height * 0.44
        width: cup.width * 0.46
        height: cup.height * 0.36
        text: cup.text
        size: cup.width * 0.25
        color: cup.colors.onGold
    }
}
