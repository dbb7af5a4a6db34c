pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// A reward in a slot of its tier's colour, with its lock or its tick. High places take a slot that stands upright.
Item {
    id: slot

    /// "free", "plus" or "ultimate".
    property string tier: "free"
    property serializedReward reward
    property bool locked: false
    property bool taken: false
    /// A tap on it while it is locked leads to the passes.
    property SeasonCalendar sells: null
    readonly property var shown: LocalizationManager.locale ? RewardHelper.of(reward)[0] : undefined
    readonly property bool upright: width < height * 1.35

    width: 188
    height: 108

    Item {
        id: plate

        readonly property size art: slot.upright ? (slot.width < slot.height ? Qt.size(140, 202) : Qt.size(140, 132))
            : slot.width > slot.height * 2.2 ? Qt.size(200, 74)
            : Qt.size(188, 108)
        readonly property real share: Math.min(slot.width / art.width, slot.height / art.height)
        /// In a large slot that lies the amount is larger, too.
        readonly property real told: slot.upright ? 1 : Math.max(1, Math.min(1.3, share))

        anchors.centerIn: parent
        width: art.width * share
        height: art.height * share

        SkinableImage {
            anchors.fill: parent
            address: "pluscalendar2/slot "
                + slot.tier
                + (slot.upright ? (slot.width < slot.height ? " high" : " square") : slot.width > slot.height * 2.2 ? " wide" : "")
        }
        GiftPicture {
            x: slot.upright ? (plate.width - width) / 2 : 8
            y: slot.upright ? (plate.height - 38 - height) / 2 : (plate.height - height) / 2
            width: slot.upright ? Math.min(plate.height - 46, plate.width - 36) : Math.min(plate.height - 14, plate.width * 0.52)
            height: width
            reward: slot.shown
            opacity: slot.taken ? 0.5 : 1
        }
        Plate {
            look: "pill plain"
            x: slot.upright ? (plate.width - width) / 2 : plate.width - width - 8
            y: plate.height - height - 8
            visible: amount.text !== ""
            width: Math.min(plate.width - (slot.upright ? 12 : 62), amount.implicitWidth + 18 * plate.told)
            height: 32 * plate.told

            Caption {
                id: amount
                anchors.centerIn: parent
                width: Math.min(implicitWidth, parent.width - 12)
                height: 30 * plate.told
                text: SeasonGifts.isCounted(slot.shown) ? SeasonGifts.amountOf(slot.shown) : "" // a hat says it all
                size: 21 * plate.told
                color: Ink.value
            }
        }
        SkinableImage {
            visible: slot.locked && !slot.taken
            x: plate.width - width - 6
            y: 4
            width: plate.height < 80 ? 27 : 38
            height: width * 1.08
            address: "pluscalendar2/lock"
        }
        Tick { visible: slot.taken; x: plate.width - width - 6; y: 4; width: plate.height < 80 ? 28 : 40; height: width }
    }
    Repeater {
        model: slot.sells !== null && slot.locked && !slot.taken ? 1 : 0

        TapPlate {
            id: door
            look: ""
            width: slot.width
            height: slot.height
            clickSoundAddress: "pluscalendar2/sound/pp2-buttonclick"
            onTapped: PlusCalendar2.show("ultimatescene", slot.sells.slug)

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text("pluscalendar2.unlock_" + slot.tier)
            Accessible.onPressAction: door.click()
        }
    }
}
