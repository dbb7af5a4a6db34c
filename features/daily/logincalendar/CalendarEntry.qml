import QtQuick
import Casino.LoginCalendar
import Casino.Ui

/// One day of the calendar. Today's is larger, has a golden rim, and wiggles until it is collected.
TapPlate {
    id: entry

    required property dailyReward day
    /// The reward was collected on this screen.
    property bool taken: false
    /// Nothing for a day whose reward can't be read: it is a gift all the same.
    readonly property var reward: RewardHelper.of(day.reward)[0]
    readonly property string quantity: !reward ? "" : reward.key === "chips" ? reward.amountText : reward.amountOnCard
    readonly property bool today: day.collectable
    readonly property bool done: day.collected || taken
    readonly property var colors: AssetManager.palette("daily")
    readonly property alias picture: picture

    signal collectBonusRequested

    function playEnterAnimation(delay: int) {
        entrance.delay = delay;
        entrance.start();
    }

    width: today ? 230 : 150
    height: today ? 410 : 284
    animate: false
    onTapped: done ? pop.restart() : today ? collectBonusRequested() : shake.restart()
    onTakenChanged: stamp.start()

    Accessible.role: Accessible.Button
    Accessible.name: reward ? title.text + ", " + reward.plainPhrase : title.text
    Accessible.onPressAction: entry.click()

    Item {
        id: card
        y: -200
        width: entry.width
        height: entry.height
        opacity: 0

        Glow { anchors.centerIn: parent; width: 440; height: 640; color: entry.colors.sun; visible: entry.today && !entry.taken }
        SkinableImage {
            anchors.fill: parent
            address: "dailyloginbonusv2/images/bonus_card_" + (entry.today ? "active" : entry.done ? "done" : "normal")
        }
        Caption {
            id: title
            x: 16
            y: entry.today ? 14 : 8
            width: parent.width - 2 * x
            height: entry.today ? 50 : 42
            text: Tr.text("daily-login-bonus-v2.day", {amount: entry.day.index})
            size: entry.today ? Theme.size.amount : Theme.size.title
            color: entry.today ? entry.colors.onGold : entry.done ? entry.colors.quiet : entry.colors.light
        }
        RewardPicture {
            id: picture
            anchors.horizontalCenter: parent.horizontalCenter
            y: entry.today ? 68 : 72
            width: entry.today ? 168 : 112
            height: width
            opacity: entry.done ? 0.65 : 1
            reward: entry.reward
            counted: entry.quantity !== ""

            SkinableImage { visible: !entry.reward; anchors.fill: parent; address: "icons/gift" }
        }
        Amount {
            x: 10
            y: (entry.today ? 261 : 210) - height / 2
            width: parent.width - 2 * x
            text: entry.quantity
            font.pixelSize: entry.today ? 44 : 28
            color: entry.day.collected ? entry.colors.quiet : AssetManager.color("colors/daily-login-bonus/tile-collectable-text")
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            x: 8
            y: entry.today ? 285 : 227
            width: parent.width - 2 * x
            text: entry.reward?.countedName ?? ""
            font.pixelSize: entry.today ? Theme.size.text : Theme.size.small
            lineHeight: 0.8
            color: AssetManager.color("colors/daily-login-bonus/tile-text")
            horizontalAlignment: Text.AlignHCenter
        }
        DefaultButton {
            visible: entry.today && !entry.taken
            x: 20
            y: 317
            width: 190
            height: 64
            kind: DefaultButton.Primary
            text: Tr.text("daily-login-bonus-v2.collect")
            follows: DailyLoginBonusV2.collecting
            onClicked: entry.collectBonusRequested()
        }
        SkinableImage { visible: !entry.today && !entry.done; x: 50; y: 262; address: "daily/lock" }
        Tick {
            id: tick
            visible: entry.done
            anchors.horizontalCenter: parent.horizontalCenter
            y: entry.today ? 314 : 262
            width: entry.today ? 72 : 50
            height: width
        }
    }

    SequentialAnimation {
        id: entrance

        property int delay: 0

        PauseAnimation { duration: entrance.delay }
        ParallelAnimation {
            NumberAnimation { target: card; property: "y"; to: 0; duration: 250; easing.type: Easing.OutBack }
            NumberAnimation { target: card; property: "opacity"; to: 1; duration: 250 }
        }
    }
    SequentialAnimation {
        running: entry.today && !entry.taken && card.opacity === 1
        loops: Animation.Infinite
        alwaysRunToEnd: true

        NumberAnimation { target: card; property: "rotation"; to: 5; duration: 250; easing.type: Easing.InBack }
        NumberAnimation { target: card; property: "rotation"; to: 0; duration: 250; easing.type: Easing.OutBack }
        PauseAnimation { duration: 1500 }
    }
    SequentialAnimation {
        id: shake
        NumberAnimation { target: card; property: "x"; to: 10; duration: 50 }
        NumberAnimation { target: card; property: "x"; to: 0; duration: 500; easing.type: Easing.OutElastic }
    }
    SequentialAnimation {
        id: pop
        NumberAnimation { target: tick; property: "scale"; to: 1.3; duration: 250; easing.type: Easing.OutBack }
        NumberAnimation { target: tick; property: "scale"; to: 1; duration: 250; easing.type: Easing.OutBack }
    }
    SequentialAnimation {
        id: stamp
        PropertyAction { target: tick; property: "scale"; value: 0 }
        PauseAnimation { duration: 250 }
        NumberAnimation { target: tick; property: "scale"; from: 5; to: 1; duration: 250; easing.type: Easing.InBack }
        ScriptAction { script: Sounds.playOneShot("dailyloginbonusv2/stamp", AudioChannels.SFX, 1, 1, DailyLoginBonusV2.name) }
        NumberAnimation { target: card; property: "scale"; from: 0.94; to: 1; duration: 300; easing.type: Easing.OutBack }
    }
}
