import QtQuick
import Casino.TrophyShop
import Casino.Ui

/// A card of the shop. It flies off when it is bought.
TurningCard {
    id: card

    required property trophyItem record
    /// Where it flies in from, seen from its place.
    property point source
    readonly property var rewards: RewardHelper.of(record.rewards)
    readonly property var reward: rewards[0]
    readonly property string name: reward.plainPhrase
    property bool onlyReward: false

    width: 184
    height: 248
    z: purchase.running || entry.running ? 1 : 0
    enabled: !turning && !purchase.running && !entry.running
    onTurned: flick.play()
    Component.onCompleted: entry.start()

    Connections {
        target: TrophyShop

        function onItemBought(id) {
            if (id !== card.record.id)
                return;
            card.onlyReward = true;
            card.turnTo(TurningCard.Front);
            purchase.restart();
        }
    }
    SkinableAudioInjector { id: flick; address: "premiumshop/audio/flick" }
    SkinableAudioInjector { id: cheer; address: "premiumshop/audio/bought" }

    faces: [
        TrophyCardFront {
            visible: card.seen === TurningCard.Front
            anchors.fill: parent
            item: card.record
            reward: card.reward
            name: card.name
            onlyReward: card.onlyReward
            onInfoClicked: card.turnTo(TurningCard.Info)
            onTapped: {
                card.buySideWanted();
                card.turnTo(TurningCard.Buy);
            }
        },
        TrophyCardBack {
            visible: card.seen !== TurningCard.Front
            anchors.fill: parent
            item: card.record
            reward: card.reward
            sells: card.seen === TurningCard.Buy
            onClosed: card.turnTo(TurningCard.Front)
        },
        SkinableImage { id: shine; x: -28; y: -20; opacity: 0; address: "premiumshop/shine" }
    ]
    SequentialAnimation {
        id: entry

        property bool fresh: false

        PauseAnimation { duration: entry.fresh ? 0 : Math.random() * 300 }
        ParallelAnimation {
            NumberAnimation { target: card.holder; property: "x"; from: card.source.x; to: 0; duration: 450; easing.type: Easing.OutCubic }
            NumberAnimation { target: card.holder; property: "y"; from: card.source.y; to: 0; duration: 450; easing.type: Easing.OutCubic }
            NumberAnimation { target: card.holder; property: "scale"; from: 0; to: 1; duration: 450; easing.type: Easing.OutBack }
            NumberAnimation { target: card.holder; property: "rotation"; from: entry.fresh ? 90 : 0; to: 0; duration: 450 }
            NumberAnimation { target: card.holder; property: "opacity"; from: 0; to: 1; duration: 200 }
        }
    }
    SequentialAnimation {
        id: purchase

        PauseAnimation { duration: 500 }
        ScriptAction {
            script: {
                cheer.play();
                RewardFlights.send(card.rewards, card);
            }
        }
        NumberAnimation { target: card.holder; property: "y"; to: 50; duration: 250; easing.type: Easing.OutQuad }
        ParallelAnimation {
            NumberAnimation { target: card.holder; property: "y"; to: -150; duration: 750; easing.type: Easing.OutCubic }
            NumberAnimation { target: card.holder; property: "opacity"; to: 0; duration: 500; easing.type: Easing.InQuad }
            NumberAnimation { target: shine; property: "opacity"; from: 1; to: 0; duration: 750 }
        }
        ScriptAction {
            script: {
                card.onlyReward = false;
                entry.fresh = true;
                entry.restart();
            }
        }
    }
}
