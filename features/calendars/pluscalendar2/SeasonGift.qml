import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// One reward of a day's card: its picture, and how much on a plate.
Item {
    id: gift

    property serializedReward reward
    property bool taken: false
    readonly property var shown: LocalizationManager.locale ? RewardHelper.of(reward)[0] : undefined

    width: 232
    height: 160

    GiftPicture {
        x: (parent.width - width) / 2
        width: 116
        height: 116
        reward: gift.shown
        opacity: gift.taken ? 0.55 : 1
    }
    Plate {
        look: "pill plain"
        visible: amount.text !== ""
        anchors.horizontalCenter: parent.horizontalCenter
        y: 113
        width: Math.min(gift.width - 24, amount.implicitWidth + 30)
        height: 38

        Caption {
            id: amount
            anchors.centerIn: parent
            width: Math.min(implicitWidth, parent.width - 20)
            height: 36
            text: SeasonGifts.amountOf(gift.shown, true)
            color: Ink.value
            size: 25
        }
    }
    Tick { visible: gift.taken; x: 122; y: 44; width: 62; height: 62 }
}
