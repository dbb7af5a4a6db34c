pragma ComponentBehavior: Bound

import QtQuick
import Casino.Achievements
import Casino.Ui

PopupScene {
    id: scene

    readonly property achievement record: Achievements.achievementIn(parameter.achievementData)
    readonly property var steps: record.steps
    readonly property real listHeight: Math.min(412, Math.max(steps.length, record.prizes.length) * 84 - 8)

    needs: ["achievementData"]
    title: record.achievementSlug ? Tr.named(record.textKey + "_name", record.achievementSlug) : ""
    panelWidth: 900
    Component.onCompleted: {
        if (!record.achievementSlug)
            closeScene();
    }

    component Heading: Headline { width: parent.width; font.pixelSize: Theme.size.section }

    Row {
        spacing: Theme.space.group

        Column {
            width: 260
            spacing: Theme.space.tile

            AchievementIcon { anchors.horizontalCenter: parent.horizontalCenter; record: scene.record }
            ProgressBar {
                visible: !scene.record.complete
                width: parent.width
                height: 20
                progress: scene.record.share
                showPercent: true
                kind: ProgressBar.Value
            }
            Row {
                visible: scene.record.complete
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Theme.space.row

                Tick { }
                Label {
                    anchors.verticalCenter: parent.verticalCenter
                    text: Tr.text("achievements.unlocked")
                    color: Ink.done
                    font.pixelSize: Theme.size.tile
                }
            }
            Paragraph {
                width: parent.width
                text: Tr.named(scene.record.textKey + "_desc", "")
                    ? Tr.text(
                        scene.record.textKey + "_desc",
                        {specialWinName: Tr.named(scene.record.textKey + "_stage", ""), slotname: Achievements.gameName(scene.record.game)}
                    )
                    : ""
                color: Ink.main
                font.pixelSize: Theme.size.tile
                horizontalAlignment: Text.AlignHCenter
            }
            Label {
                visible: scene.record.finishers !== ""
                width: parent.width
                text: Tr.text(
                    scene.record.severalFinishers ? "achievements.details_unlock_players_plu" : "achievements.details_unlock_players_sin",
                    {amount: scene.record.finishers}
                )
                color: Ink.quiet
                font.pixelSize: Theme.size.small
                horizontalAlignment: Text.AlignHCenter
            }
        }
        Column {
            width: 300
            spacing: Theme.space.row

            Heading { text: Tr.text("achievements.stages") }
            ListView {
                id: stages
                width: parent.width
                height: scene.listHeight
                clip: true
                spacing: Theme.space.row
                boundsBehavior: Flickable.StopAtBounds
                interactive: contentHeight > height
                model: scene.steps
                Component.onCompleted: positionViewAtIndex(
                    Math.max(0, scene.steps.filter(step => step.running || step.done).length - 1),
                    ListView.Center
                )
                delegate: Plate {
                    id: step

                    required property achievementStep modelData

                    look: modelData.running ? "chosen" : "row"
                    width: stages.width
                    height: 76

                    Plate {
                        look: "badge rank"
                        x: 12
                        y: 19
                        width: 38
                        height: 38

                        Caption { anchors.fill: parent; text: step.modelData.stage; size: Theme.size.tile; color: Ink.main }
                    }
                    NameLabel {
                        x: 62
                        y: 7
                        width: 190
                        text: Tr.named(scene.record.textKey + "_stage", "")
                        font.pixelSize: Theme.size.small
                        color: Ink.soft
                    }
                    Headline { x: 62; y: 26; width: 190; text: step.modelData.text; font.pixelSize: Theme.size.text; wrapMode: Text.NoWrap }
                    ProgressBar { x: 62; y: 54; width: 190; height: 12; progress: step.modelData.progress }
                    Tick { visible: step.modelData.done; x: parent.width - 42; y: 22 }
                }
            }
        }
        Column {
            width: 236
            spacing: Theme.space.row

            Heading { text: Tr.text("achievements.rewards") }
            ListView {
                id: prizes
                width: parent.width
                height: scene.listHeight
                clip: true
                spacing: Theme.space.row
                boundsBehavior: Flickable.StopAtBounds
                interactive: contentHeight > height
                model: scene.record.prizes
                delegate: Plate {
                    id: prize

                    required property achievementPrize modelData
                    readonly property var reward: RewardHelper.of(modelData.reward)[0]
                    readonly property string wear: reward?.key === "cosmetic" ? modelData.reward.path.toLowerCase() : ""

                    look: "row"
                    width: prizes.width
                    height: 76

                    RewardPicture { x: 10; y: 12; width: 52; height: 52; reward: prize.reward }
                    Label {
                        x: 72
                        y: 10
                        width: parent.width - x - 8
                        text: prize.modelData.stage > 0 ? Tr.text("achievements.details_stage_reward", {number: prize.modelData.stage})
                            : Tr.text("achievements.details_total_num_of")
                        color: Ink.soft
                        font.pixelSize: Theme.size.small
                    }
                    Amount {
                        x: 72
                        y: 34
                        width: parent.width - x - 8
                        text: prize.wear ? Tr.named("cosmetics.type_" + prize.wear, prize.wear)
                            : prize.reward?.amountText || (prize.reward?.name ?? "")
                        font.pixelSize: Theme.size.tile
                    }
                }
            }
        }
    }
}
