import QtQuick
import Casino.Achievements
import Casino.Ui

StagePopup {
    id: scene

    readonly property achievement record: Achievements.achievementIn(parameter.achievementData)

    needs: ["achievementData"]
    title: Tr.text("achievements.collect_title")
    text: record.achievementSlug ? Tr.named(record.textKey + "_name", record.achievementSlug) : ""
    stage: "stages/sea"
    actors: AchievementIcon {
        id: medal
        x: 52
        y: 128
        scale: 1.3
        record: scene.record
    }
    rewards: record.waitingRewards
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("achievements.card_button_collect")
        follows: Achievements.collecting
        onClicked: Achievements.collect(scene.record)
    }
    Component.onCompleted: {
        if (!record.achievementSlug)
            closeScene();
    }

    Timer { interval: 100; running: true; onTriggered: medal.shine() }
    Connections {
        target: Achievements

        function onRewardsCollected(id) {
            if (id === scene.record.id) // not one whose popup was closed before its answer came
                scene.closeScene();
        }
    }
}
