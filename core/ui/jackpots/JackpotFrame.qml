import QtQuick
import Casino.Ui

/// The sign of a jackpot where that is the heart of the screen: its name, and below it the amount on large drums.
Plate {
    id: frame

    property alias game: jackpot.game
    property alias place: jackpot.place
    property real digit: 50

    look: jackpot.look
    width: drums.width + digit * 1.1
    height: digit * 2.5
    opacity: jackpot.active ? 1 : 0.6

    Accessible.role: Accessible.StaticText
    Accessible.name: jackpot.name + " " + drums.text

    JackpotView { id: jackpot }
    ChipCounter {
        id: counter
        target: jackpot
        property: "amount"
        duration: 1000
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: frame.digit * 0.22
        height: frame.digit * 0.7
        spacing: frame.digit * 0.2

        SkinableImage { visible: address !== ""; address: jackpot.picture; width: frame.digit * 0.7; height: width }
        Headline {
            anchors.verticalCenter: parent.verticalCenter
            text: Theme.buttonText(jackpot.name)
            font.pixelSize: Math.round(frame.digit * 0.54)
        }
        SkinableImage { visible: address !== ""; address: jackpot.picture; width: frame.digit * 0.7; height: width }
    }
    JackpotDrums {
        id: drums
        anchors.horizontalCenter: parent.horizontalCenter
        y: frame.digit * 0.96
        text: jackpot.active ? counter.text : "- - - - - - - - -"
        digit: frame.digit
    }
}
