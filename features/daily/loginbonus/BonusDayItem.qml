pragma ComponentBehavior: Bound

import QtQuick
import Casino.LoginBonus
import Casino.Ui

/// One card of the chain. Whenever it has another face to show it flips, and changes while it is edge-on.
TapPlate {
    id: item

    required property bonusDay record
    /// To its back: the price of a missed day, or a subscriber's extras.
    property bool turned: false
    readonly property string wanted: !turned ? record.state : record.state === "missed" ? "price" : "extras"
    property string face
    readonly property bool wide: record.place === 7
    readonly property bool golden: face === "unlocked" || face === "extras"
    readonly property bool plum: face === "missed" || face === "price"
    /// Its extras while they fly: the answer that pays them may name none any more.
    property var paidExtras: null
    readonly property var extras: paidExtras ?? RewardHelper.of(record.extras)
    readonly property var colors: AssetManager.palette("daily")
    readonly property string cardName: (golden ? "tile_unlocked" : plum ? "tile_missed" : "tile_default") + (wide ? "_day7" : "")

    function showWantedFace() {
        face = wanted;
    }
    function playGlowFx() {
        gleam.restart();
    }

    width: wide ? 236 : 156
    height: 330
    animate: false
    onWantedChanged: if (face !== "") flip.restart()
    onTapped: {
        if (wanted === "unlocked")
            DailyLoginBonus.collect(record.day);
        else if (wanted === "missed" || wanted === "extras")
            turned = !turned;
    }
    transform: Scale { id: edgeOn; origin.x: item.width / 2 }
    Component.onCompleted: showWantedFace()

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("dailyLoginBonus.day", {amount: record.day})
    Accessible.onPressAction: item.click()

    Glow { anchors.centerIn: parent; width: item.width * 2; height: 540; color: item.colors.sun; visible: item.golden }
    SkinableImage {
        anchors.fill: parent
        address: "dailyloginbonus/sprites/" + (item.face === "locked" ? "tile_locked_day" + item.record.place : item.cardName)
    }
    Caption {
        x: 18
        y: item.golden ? 14 : 8
        width: item.width - 2 * x
        height: item.golden ? 38 : 42
        text: item.record.today ? Tr.text("dailyLoginBonus.today") : item.Accessible.name
        size: Theme.size.title
        color: item.golden ? item.colors.onGold : item.colors.light
    }
    Item {
        anchors.fill: parent
        visible: item.face === "unlocked" || item.face === "collected" || item.face === "missed"

        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 150 - height / 2
            width: item.width - 12
            height: width
            opacity: item.golden ? 1 : 0.6
            address: "dailyloginbonus/sprites/reward_day" + item.record.place
        }
        SkinableImage {
            visible: item.plum
            anchors.horizontalCenter: parent.horizontalCenter
            y: 104
            width: 96
            height: 96
            rotation: 12
            address: "dailyloginbonus/hourglass"
        }
        Caption {
            x: 14
            y: 232
            width: item.width - 2 * x
            height: 40
            text: item.record.chipsText
            size: Theme.size.amount
            color: item.golden ? item.colors.gold : item.colors.quiet
        }
        Caption {
            x: 14
            y: 268
            width: item.width - 2 * x
            height: 26
            text: Tr.text(item.plum ? "dailyLoginBonus.missed" : "div.chips", {count: item.record.chipsText})
            family: Theme.font.text
            size: Theme.size.small
            color: item.colors.soft
        }
        Tick { visible: item.face === "collected"; anchors.horizontalCenter: parent.horizontalCenter; y: 304; width: 50; height: 50 }
    }
    SkinableImage { visible: item.face === "locked"; anchors.horizontalCenter: parent.horizontalCenter; y: 304; address: "daily/lock" }
    Column {
        visible: item.face === "extras"
        y: 176 - height / 2
        width: parent.width

        Repeater {
            model: item.extras

            Column {
                id: extra

                required property var modelData

                width: item.width

                RewardPicture { anchors.horizontalCenter: parent.horizontalCenter; width: 76; height: 76; reward: extra.modelData }
                Plate {
                    look: "pill plain"
                    anchors.horizontalCenter: parent.horizontalCenter
                    width: Math.min(item.width - 24, amount.implicitWidth + 20)
                    height: 32

                    Caption {
                        id: amount
                        anchors.centerIn: parent
                        width: Math.min(implicitWidth, parent.width - 12)
                        height: 32
                        text: extra.modelData.amountAdded || extra.modelData.name
                        size: Theme.size.title
                        color: item.colors.gold
                    }
                }
            }
        }
    }
    IconButton {
        visible: item.extras.length > 0 && item.face !== "" && !item.plum && item.face !== "locked"
        x: item.face === "collected" ? item.width - 44 : (item.width - width) / 2
        y: item.face === "collected" ? 52 : 302
        width: item.face === "collected" ? 44 : 52
        icon: item.turned ? "" : "icons/crown"
        glyph: item.turned ? "back" : ""
        name: Tr.text("dailyLoginBonus.extras")
        onClicked: item.turned = !item.turned
    }
    Column {
        visible: item.face === "price"
        x: 10
        y: 58
        width: item.width - 2 * x
        spacing: Theme.space.row

        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 76
            height: 76
            address: DailyLoginBonus.canBuyBack ? "icons/joker" : "dailyloginbonus/hourglass"
        }
        Caption {
            visible: DailyLoginBonus.canBuyBack
            width: parent.width
            height: 38
            text: Tr.text("dailyLoginBonus.unlock_costs", {amount: DailyLoginBonus.unlockCosts})
            size: Theme.size.title
            color: item.colors.gold
        }
        DefaultButton {
            visible: DailyLoginBonus.canBuyBack
            width: parent.width
            height: 60
            kind: DefaultButton.Primary
            costs: true
            text: Tr.text("dailyLoginBonus.unlock")
            follows: DailyLoginBonus.deciding
            onClicked: DailyLoginBonus.unlock()
        }
        DefaultButton {
            width: parent.width
            height: 52
            text: Tr.text("dailyLoginBonus.refuse")
            follows: DailyLoginBonus.deciding
            onClicked: DailyLoginBonus.refuse()
        }
    }
    SkinableImage { id: sparkle; x: item.width - 62; y: 66; scale: 0; address: "daily/sparkle" }

    Connections {
        target: DailyLoginBonus

        function onUnlockWithdrawn() { item.turned = false; }
        function onUpdated() { item.turned = false; }
    }
    SequentialAnimation {
        id: flip
        ScriptAction { script: Sounds.playOneShot("dailyloginbonus/flip", AudioChannels.SFX, 1, 1, DailyLoginBonus.name) }
        NumberAnimation { target: edgeOn; property: "xScale"; to: 0; duration: 160; easing.type: Easing.InSine }
        ScriptAction { script: item.showWantedFace() }
        NumberAnimation { target: edgeOn; property: "xScale"; to: 1; duration: 160; easing.type: Easing.OutSine }
    }
    SequentialAnimation {
        id: gleam
        NumberAnimation { target: sparkle; property: "scale"; to: item.golden ? 1.3 : 0.7; duration: 220; easing.type: Easing.OutQuad }
        NumberAnimation { target: sparkle; property: "scale"; to: 0; duration: 380; easing.type: Easing.InQuad }
    }
}
