import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// A reward in a slot of its tier's colour, with its lock or its tick.
Item {
    id: slot

    /// "free", "plus" or "ultimate".
    property string tier: "free"
    property serializedReward reward
    property bool locked: false
    property bool taken: false
    readonly property var shown: LocalizationManager.locale ? RewardHelper.of(reward)[0] : undefined

    width: 188
    height: 108

    SkinableImage { anchors.fill: parent; address: "pluscalendar2/slot " + slot.tier }
    GiftPicture { x: 8; y: (parent.height - height) / 2; width: Math.min(slot.height - 14, slot.width * 0.52); height: width; reward: slot.shown; opacity: slot.taken ? 0.5 : 1 }
    Plate {
        look: "pill plain"
        anchors { right: parent.right; bottom: parent.bottom; margins: 8 }
        visible: amount.text !== ""
        width: Math.min(slot.width - 62, amount.implicitWidth + 18)
        height: 32

        Caption { id: amount; anchors.centerIn: parent; width: Math.min(implicitWidth, parent.width - 12); height: 30; text: SeasonGifts.amountOf(slot.shown); size: 21; color: Ink.value }
    }
    SkinableImage { visible: slot.locked && !slot.taken; x: parent.width - 44; y: 4; width: 38; height: 41; address: "pluscalendar2/lock" }
    Tick { visible: slot.taken; x: parent.width - 46; y: 5; width: 40; height: 40 }
}
