import QtQuick
import Casino.PersonalJackpot
import Casino.Ui

/// A ball with its number, or the socket that waits for one.
Item {
    id: slot

    enum Type { Empty, Regular, Glow, Spun }

    property int type: LuckyBallView.Empty
    property int number: -1

    readonly property var colors: AssetManager.palette("personaljackpot")

    width: 64
    height: width

    Accessible.role: Accessible.StaticText
    Accessible.name: digits.text

    Plate { visible: slot.type === LuckyBallView.Empty; anchors.fill: parent; anchors.margins: 3; look: "well" }
    Glow {
        visible: slot.type === LuckyBallView.Glow
        anchors.centerIn: parent
        width: slot.width * 1.9
        height: width
        color: Theme.color.glowValue
    }
    SkinableImage {
        anchors.fill: parent
        address: ["", "personaljackpot/balls/regular", "personaljackpot/balls/glow", "personaljackpot/balls/spun"][slot.type]
    }
    Caption {
        id: digits
        anchors.centerIn: parent
        width: slot.width * 0.6
        height: slot.width * 0.6
        text: slot.type === LuckyBallView.Empty || slot.number < 0 ? "" : slot.number
        size: slot.width * 0.42
        color: slot.type === LuckyBallView.Glow ? slot.colors.onGold : slot.colors.onBall
    }
}
