import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// All that still lies in a chapter, before the player leaves it. It closes with true once that is booked.
StagePopup {
    id: scene

    readonly property var given: RewardHelper.of(parameter.rewards)

    needs: ["rewards"]
    title: Tr.text("journey-worlds.collect_all")
    text: Tr.text("journey-worlds.collect_all_text")
    stage: "stages/sun"
    hero: "common/chest"
    rewards: given
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("journey-worlds.collect")
        follows: JourneyEndings.collecting
        onClicked: JourneyEndings.collectAll()
    }

    Connections {
        target: JourneyEndings.collecting
        function onSucceeded() {
            scene.sendHome();
            scene.closeScene(true);
        }
    }
}
