pragma ComponentBehavior: Bound

import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// The plus gift of a door, on a tag that hangs beside it.
TapPlate {
    id: tag

    property bonusDoor door
    readonly property bool beckons: door.beckons
    readonly property var gifts: door.hasPlus ? RewardHelper.of(door.plusContents) : []

    look: ""
    width: 116
    height: 160
    rotation: -5
    transformOrigin: Item.Top
    visible: door.hasPlus
    interactable: door.plusRewardStatus !== BonusCalendar.Purchased
    solid: true
    onTapped: DailyBonusCalendar.tapReward(door.day)

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("dbc_default.plus_gift", {door: door.number})
    Accessible.onPressAction: tag.click()

    SkinableImage { x: -8; y: -70; address: BonusLook.picture("images/calendar/tag") }
    Headline {
        x: 10
        y: 22
        width: 96
        text: Tr.text("dbc_default.plus")
        font.pixelSize: 19
        horizontalAlignment: Text.AlignHCenter
        color: "white"
        style: Text.Outline // the tags of some themes are gold
        styleColor: "#80000000"
    }
    RewardPicture {
        visible: tag.gifts.length === 1
        enabled: false // a tap takes it
        x: 23
        y: 46
        width: 70
        height: 70
        reward: tag.gifts[0]
    }
    // Of several each is seen.
    Grid {
        visible: tag.gifts.length > 1
        enabled: false
        anchors.horizontalCenter: parent.horizontalCenter
        y: 50
        columns: 2
        spacing: 2

        Repeater {
            model: tag.gifts.length > 1 ? tag.gifts.slice(0, 4) : []

            RewardPicture {
                required property var modelData
                width: 42
                height: 42
                reward: modelData
            }
        }
    }
    CurrencyTag {
        visible: tag.gifts.length === 1 && text !== "" && text !== "0"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 116
        icon: ""
        size: 18
        text: tag.gifts[0]?.amountPlain ?? ""
    }
    Plate {
        look: "disc"
        visible: tag.door.plusRewardStatus === BonusCalendar.Locked || (tag.beckons && !DailyBonusCalendar.plusBought)
        x: 88
        y: 4
        width: 36
        height: 36

        SkinableImage { anchors.centerIn: parent; width: 24; height: 24; address: "icons/lock" }
    }
    Tick { visible: tag.door.plusRewardStatus === BonusCalendar.Purchased; x: 84; y: 2; width: 40; height: 40 }
    Badge { x: 88; y: 2; size: 21; text: tag.beckons && DailyBonusCalendar.plusBought ? "!" : "" }

    // The tag calls until it is taken.
    SequentialAnimation {
        running: tag.beckons && tag.visible
        loops: Animation.Infinite
        onStopped: tag.rotation = -5
        RotationAnimator { target: tag; from: -5; to: 7; duration: 160; easing.type: Easing.InOutSine }
        RotationAnimator { target: tag; to: -14; duration: 220; easing.type: Easing.InOutSine }
        RotationAnimator { target: tag; to: -5; duration: 160; easing.type: Easing.InOutSine }
        PauseAnimation { duration: 2200 }
    }
}
