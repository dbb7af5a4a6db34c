import QtQuick
import Casino.MagicWheel
import Casino.Ui

/// The sum that was won. The loyalty and the premium bonus count into it, one after the other.
Item {
    id: win

    required property magicPrize prize
    readonly property var bonuses: Array.of(loyalty, premium).filter(bonus => bonus.amount > 0)
    property int counted: 0
    /// 2 once it was doubled, with all that is in it.
    property int times: 1
    property real shownSum: prize.winningFieldAmount

    signal completed
    signal counting
    /// The doubled sum has stood for a moment.
    signal doubledSumRead

    function displayBonuses() {
        appear.start();
        sum.run(shownSum, shownSum);
        nextBonus.start();
    }
    /// All of it at once.
    function skip() {
        nextBonus.stop();
        transfer.stop();
        loyalty.shown = premium.shown = true;
        sum.run(shownSum, prize.sum);
        shownSum = prize.sum;
    }
    function duplicatePrize() {
        skip();
        times = 2;
        sum.run(prize.sum, times * prize.sum);
        appear.restart();
        counting();
    }

    width: 440
    height: 350

    component Bonus: Rectangle {
        id: bonus

        property alias picture: picture.address
        property alias text: label.text
        property real amount
        property bool shown: false
        readonly property var colors: AssetManager.palette("daily")

        visible: amount > 0
        width: 372
        height: 42
        radius: 21
        color: bonus.colors.plate
        scale: shown ? 1 : 0

        Behavior on scale { NumberAnimation { duration: Theme.motion.popupIn; easing.type: Easing.OutBack } }
        SkinableImage { id: picture; x: 8; y: 2; width: 38; height: 38 }
        Label { id: label; x: 56; width: value.x - x - 8; anchors.verticalCenter: parent.verticalCenter; color: bonus.colors.soft }
        Caption {
            id: value
            x: 354 - width
            width: Math.min(implicitWidth, 150)
            height: 42
            text: "+" + Format.toChipString(bonus.amount)
            size: Theme.size.title
            color: bonus.colors.gold
        }
    }

    Rays { x: -100; y: -130; width: 640; height: 640; opacity: 0.75 }
    Item {
        id: heap
        width: parent.width
        height: 250

        SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; width: 186; height: 186; address: "daily/pile 5" }
        Lettering {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 150
            width: Math.min(implicitWidth, win.width)
            text: sum.text
            size: 92
            arc: 0.08
        }
    }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 254
        spacing: Theme.space.row

        Bonus {
            id: loyalty
            picture: "icons/gem"
            text: Tr.text("magicwheel.loyalty_bonus")
            amount: win.times * win.prize.loyaltyBonusAmount
        }
        Bonus {
            id: premium
            picture: "icons/crown"
            text: Tr.text("magicwheel.premium_bonus")
            amount: win.times * win.prize.premiumBonusAmount
        }
    }

    NumberTicker { id: sum; duration: 1000; onFinished: if (win.times > 1) rest.start() }
    Timer { id: rest; interval: 1200; onTriggered: win.doubledSumRead() }
    ScaleAnimator { id: appear; target: heap; from: 0.4; to: 1; duration: 420; easing.type: Easing.OutBack }
    Timer {
        id: nextBonus
        interval: 600
        onTriggered: {
            if (win.counted === win.bonuses.length) {
                win.completed();
            } else {
                win.bonuses[win.counted].shown = true;
                transfer.start();
            }
        }
    }
    SequentialAnimation {
        id: transfer
        PauseAnimation { duration: 1000 }
        ScriptAction {
            script: {
                const before = win.shownSum;
                win.shownSum += win.bonuses[win.counted++].amount;
                sum.run(before, win.shownSum);
                win.counting();
            }
        }
        PauseAnimation { duration: 900 }
        ScriptAction { script: nextBonus.start() }
    }
}
