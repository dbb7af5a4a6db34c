import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The player's keys, and by turns how the factory makes more of them.
Balance {
    id: wallet

    enum KeyDisplay { Amount, Storage, Production }

    property int display: KeyWallet.Amount
    property bool autoCycle: true
    property int next: 0
    /// What the figure counts.
    readonly property string words: Tr.text(
        ["journey-worlds.keys_counted", "rewards.journey4pluskeysstorage", "rewards.journey4pluskeyproduction"][display]
    )

    function show() {
        display = next;
    }
    function iterateDisplay() {
        next = (display + 1) % 3;
        turn.restart();
    }

    name: Tr.text("journey-worlds.keys_counted")
    icon: ["journeyworlds/key-factory/icon-key", "journeyworlds/key-factory/icon-storage", "journeyworlds/key-factory/icon-mask"][display]
    amount: display === KeyWallet.Amount ? Format.toChipString(JourneyWorlds.plusKeyAmount)
        : display === KeyWallet.Storage ? JourneyWorlds.plusKeyFactory.storage
        : Tr.text("journey-worlds.keys_per_hour_short", {value: JourneyWorlds.plusKeyFactory.productionPerHour})
    objectName: "key-amount"
    canGetMore: true
    implicitWidth: 156
    transform: Scale { id: flip; origin.y: wallet.height / 2 }
    onClicked: JourneyScenes.open(JourneyScenes.KeyShop)

    RewardPlace { keeps: ["journey4pluskeys"]; piece: "journeyworlds/key-factory/icon-key"; width: 46; height: 46 }
    Timer { interval: 10000; repeat: true; running: wallet.autoCycle && wallet.visible; onTriggered: wallet.iterateDisplay() }
    SequentialAnimation {
        id: turn
        NumberAnimation { target: flip; property: "yScale"; to: 0; duration: 100 }
        ScriptAction { script: wallet.show() }
        NumberAnimation { target: flip; property: "yScale"; to: 1; duration: 200; easing.type: Easing.OutBack }
    }
}
