pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Slides in where nothing in sight keeps what was won: the balances grow in it, and it names whatever else has come.
Plate {
    id: purse

    /// Of each kind one, in the order of their coming.
    property var rewards: []
    property bool out: true
    /// A popup's title stands lower than a page's.
    property bool overPopup: false
    readonly property real above: -80
    readonly property var keys: rewards.map(reward => reward.key)
    readonly property var others: rewards.filter(reward => !wallet.keeps.includes(reward.key) && !jokers.keeps.includes(reward.key))

    signal gone

    function take(more: var) {
        rewards = rewards.concat(more.filter(reward => !keys.includes(reward.key)));
        out = false;
        staying.restart();
    }
    function leave() {
        staying.stop();
        out = true;
        if (y === above)
            gone(); // it hadn't come yet: the next prize would find its rewards
    }

    look: "toast"
    enabled: false // what lies below can be touched
    width: row.width + 44
    height: 66
    x: (Stage.width - width) / 2
    y: out ? above : overPopup ? 8 : Theme.measure.topBar + 8 // the title can be read
    scale: Math.min(1, (Stage.width - 2 * Theme.space.edge) / width)

    onYChanged: if (out && y === above) gone()

    Behavior on y { NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutCubic } }

    Timer { id: staying; interval: 3500; onTriggered: purse.leave() }
    Row {
        id: row
        x: 26
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.space.group

        Wallet { id: wallet; visible: purse.keys.some(key => keeps.includes(key)); canGetMore: false }
        WalletJoker { id: jokers; visible: purse.keys.some(key => keeps.includes(key)); canGetMore: false }
        Repeater {
            model: purse.others

            Balance {
                id: other

                required property var modelData
                readonly property string onCard: modelData.amountOnCard

                name: modelData.name
                icon: modelData.image
                isValue: false
                // Its letters know no pictures, such as the stars of a pack.
                amount: Markup.plain(onCard) === onCard ? modelData.phrase : modelData.name

                RewardPlace { width: parent.height; height: width; keeps: [other.modelData.key] }
            }
        }
    }
}
