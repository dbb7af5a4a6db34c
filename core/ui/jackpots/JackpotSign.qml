import QtQuick
import Casino.Ui

/// The sign of a jackpot: its name, and its amount on drums that roll to every new one.
Plate {
    id: sign

    property alias game: jackpot.game
    property alias place: jackpot.place
    /// Tells the player when the rounds are too small to win it.
    property bool withMissingBet: false
    /// Leaves out an amount that nobody can win just now.
    property bool promises: false

    readonly property string notice: withMissingBet ? jackpot.missingBet : ""
    readonly property real digit: Math.round(height * 0.5)

    /// Another jackpot of the game takes its turn. Nothing has been won or lost, so nothing counts.
    function turnTo(next: int) {
        counter.duration = 0;
        jackpot.place = next;
        counter.duration = 1000;
    }

    look: jackpot.look
    implicitHeight: 56
    implicitWidth: row.width + height * 0.8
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
        id: row
        anchors.centerIn: parent
        spacing: sign.height * 0.24

        SkinableImage {
            anchors.verticalCenter: parent.verticalCenter
            visible: address !== ""
            address: jackpot.picture
            width: sign.height * 0.62
            height: width
        }
        Headline {
            anchors.verticalCenter: parent.verticalCenter
            text: Theme.buttonText(jackpot.name)
            color: Ink.value
            font.pixelSize: Math.round(sign.height * 0.42)
        }
        Headline {
            anchors.verticalCenter: parent.verticalCenter
            visible: sign.notice !== ""
            text: sign.notice
            font.pixelSize: Math.round(sign.height * 0.36)
        }
        JackpotDrums {
            id: drums
            anchors.verticalCenter: parent.verticalCenter
            visible: sign.notice === ""
            text: sign.promises && !jackpot.active ? "- - - - - - - - -" : counter.text
            digit: sign.digit
        }
    }
}
