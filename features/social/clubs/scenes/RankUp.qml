import QtQuick
import Casino.Clubs
import Casino.Ui

/// The club has reached another rank: the old badge bursts into the new one.
StagePopup {
    id: scene

    readonly property int rank: parameter.clubRank ?? 0
    readonly property clubRankCard card: ClubRanks.card(rank)

    needs: ["clubRank"]
    title: Tr.text("clubs.rank_up_title")
    text: Tr.text("clubs.rank_up_text", {rank: Tr.text("clubs.rank_title", {number: card.number})})
    stage: "clubs/stage"
    ribbon: Tr.text("clubs.rank_title", {number: card.number})
    perks: card.unlocks || card.unlockIcon
        ? [{picture: card.unlockIcon || "icons/gift", text: card.unlocks || Tr.text("clubs.rank_reward_club_jackpot")}]
        : []
    actors: [
        Rays { id: rays; x: -96; y: -30; width: 500; height: 500; opacity: 0 },
        RankBadge { id: old; x: 39; y: 95; width: 230; height: 230; rank: Math.max(0, scene.rank - 1) },
        RankBadge {
            id: fresh
            x: 27
            y: 83
            width: 254
            height: 254
            rank: scene.rank
            scale: 0
        },
        ParticleFlight {
            id: shards
            anchors.fill: parent
            mode: ParticleFlight.Fountain
            points: [Qt.point(154, 210)]
            pictures: ["clubs/spark", "icons/star"]
            size: 40
            spawnCount: 40
            reach: Qt.size(420, 360)
            opacities: [1, 1, 0]
        }
    ]
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.ok"); onClicked: scene.closeScene() }
    Component.onCompleted: Clubs.setLastRank(rank)

    SkinableAudioInjector { id: fanfare; address: "clubs/fanfare" }
    SequentialAnimation {
        running: true

        PauseAnimation { duration: 700 }
        NumberAnimation { target: old; property: "scale"; to: 0.85; duration: 260; easing.type: Easing.InOutQuad }
        ScriptAction {
            script: {
                fanfare.play();
                shards.play();
            }
        }
        ParallelAnimation {
            NumberAnimation { target: old; properties: "scale"; to: 2; duration: 260; easing.type: Easing.OutQuad }
            NumberAnimation { target: old; properties: "opacity"; to: 0; duration: 260 }
            NumberAnimation { target: fresh; property: "scale"; to: 1; duration: 620; easing.type: Easing.OutBack }
            NumberAnimation { target: rays; property: "opacity"; to: 0.8; duration: 620 }
        }
    }
}
