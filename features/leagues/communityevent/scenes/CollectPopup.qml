import QtQuick
import Casino.CommunityEvent
import Casino.Ui

/// The community has reached a goal, and the player's share has earned a medal.
StagePopup {
    id: scene

    property communityPrize prize
    readonly property string medal: ["", "bronze", "silver", "gold"][prize.stage] ?? ""

    title: Tr.text("communityevent.goal_number", {amount: prize.milestone})
    text: Tr.text("communityevent.goal_reached")
    stage: "communityevent/stage"
    hero: medal ? "communityevent/images/ico_" + medal : ""
    ribbon: medal ? Tr.text(`communityevent.${medal}_reward`) : ""
    rewards: prize.rewards
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("communityevent.collect")
        follows: CommunityEvent.collecting
        onClicked: CommunityEvent.collect(scene.prize.milestone)
    }
    Component.onCompleted: {
        prize = CommunityEvent.prize;
        if (prize.milestone === 0)
            closeScene();
        else
            bell.play();
    }

    Connections {
        target: CommunityEvent.collecting

        function onSucceeded() { scene.closeScene(); }
        // The prize has been paid although the answer was lost.
        function onFailed() { if (CommunityEvent.prize.milestone !== scene.prize.milestone) scene.closeScene(); }
    }
    SkinableAudioInjector { id: bell; address: "communityevent/bell"; feature: CommunityEvent.name }
}
