pragma ComponentBehavior: Bound

import QtQuick
import Casino.Derby
import Casino.Ui

/// The photo finish, and then what the race has brought.
RewardScene {
    id: scene

    readonly property int place: parameter.place ?? 0
    readonly property string amount: parameter.rewardAmount ?? ""
    readonly property bool won: amount !== "" || parameter.rewards?.length > 0

    title: place > 0 ? Tr.text("derby.place" + Math.min(place, 4), {place: place}) : Tr.text("derby.finish")
    text: UserData.userName
    picture: place > 0 && place < 4 ? "icons/medal " + place : "derby/tile"
    festive: won || place === 1
    action: Tr.text(won ? "derby.collect" : "div.next")
    busy: Derby.busy || (Derby.hasResult && !Derby.online)
    onCollected: {
        // Also without a reward: no other race is offered before.
        if ((won || Derby.hasResult || Derby.online) && !Derby.collect()) {
            canLeave = true;
            return;
        }
        taken = true;
        cards.sendHome();
        closeScene();
    }

    /// On the line nobody offers the result a second time.
    function leave() {
        if (Derby.online)
            collected();
        if (!taken)
            closeScene();
    }

    PrizeCard { visible: scene.amount !== ""; best: true; icon: "icons/chips"; amount: scene.amount; label: Tr.text("rewards.chips") }
    RewardSpawner { id: cards; rewards: scene.parameter.rewards ?? [] }

    data: PhotoFinish { z: 5; width: scene.width; height: scene.height; racers: scene.parameter.racers ?? [] }
}
