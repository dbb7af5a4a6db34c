import QtQuick
import Casino.Ui

/// The balances for a screen that covers the top bar: they drop in while a gift flies to them.
Row {
    id: wallet

    /// In sight although nothing flies.
    property bool pinned: false
    /// The chips keep their number until a gift flies.
    property bool waits: !pinned
    readonly property bool shown: pinned || staying.running

    function show() {
        staying.restart();
    }
    function receive(rewards: var, from: Item) {
        show();
        RewardFlights.send(rewards, from);
    }

    spacing: Theme.space.group
    scale: Math.min(1, (parent?.width ?? width) / Math.max(1, width)) // between the title and the buttons of a narrow screen
    opacity: shown ? 1 : 0
    visible: shown || opacity > 0 // unseen it takes no gift
    transform: Translate { y: (wallet.opacity - 1) * 60 }

    Behavior on opacity { NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutCubic } }
    Timer { id: staying; interval: 3000 }

    Wallet { canGetMore: false; held: wallet.waits && !staying.running }
    WalletJoker { canGetMore: false }
    SkinableImage {
        width: 48
        height: 48
        address: "icons/gift"

        RewardPlace { anchors.fill: parent }
    }
}
