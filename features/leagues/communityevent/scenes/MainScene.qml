import QtQuick
import Casino.CommunityEvent
import Casino.Ui

/// The fair that all build together. Joining in happens in the same place.
FeatureScene {
    id: scene

    property bool participating: false
    readonly property bool over: !time.running
    /// Why nobody can pay in any more.
    readonly property string closed: CommunityEvent.complete ? "communityevent.all_reached" : over ? "communityevent.event_over" : ""
    /// Grows with each goal and each stage that the player reaches.
    readonly property int earned: CommunityEvent.goal * 10 + CommunityEvent.stage

    function goBack() {
        if (participating)
            participating = false;
        else
            closeScene();
    }

    title: Tr.text("communityevent.title")
    backdrop: "communityevent/backdrop"
    help: "communityevent/scenes/infopopup"
    until: CommunityEvent.end
    onEarnedChanged: if (entered && CommunityEvent.stage > 0) bell.play()
    Component.onCompleted: CommunityEvent.loadMissing()

    Countdown { id: time; until: CommunityEvent.end }
    LoadingView {
        anchors.fill: parent
        visible: CommunityEvent.goal === 0
        loading: CommunityEvent.loading
        rows: false
        overArt: true
    }
    world: [
        BigWheel {
            x: 640
            y: 204
            progress: CommunityEvent.progress

            RewardPlace { x: -50; y: -50; width: 100; height: 100; keeps: [CommunityEvent.currencyKey]; onLanded: drop.play() }
        },
        DiligentPlayer {
            x: 190
            player: CommunityEvent.dayPlayer
            balloon: "day"
            text: Tr.text(CommunityEvent.dayIsToday ? "communityevent.today" : "communityevent.yesterday")
        },
        DiligentPlayer {
            x: 1090
            visible: !!player && !scene.participating
            player: CommunityEvent.hourPlayer
            balloon: "hour"
            text: Tr.text("communityevent.last_hour")
        },
        Item {
            id: mainView
            visible: !scene.participating && CommunityEvent.goal > 0
            anchors.fill: parent

            SkinableImage { x: 310; y: 410; address: "communityevent/crowd" }
            GoalCard { x: 292; y: 520; width: 168; height: 176; goal: CommunityEvent.previousGoal; over: scene.over }
            GoalCard { x: 820; y: 520; width: 168; height: 176; goal: CommunityEvent.nextGoal; over: scene.over }
            GoalCard {
                x: 472
                y: 500
                width: 336
                height: 196
                goal: CommunityEvent.runningGoal
                over: scene.over
                progress: CommunityEvent.progress
            }
            Panel {
                x: 24
                y: 608
                width: 252
                height: 88

                Repeater {
                    model: ["1f438", "1f430", "1f98a"]

                    SkinableImage {
                        required property int index
                        required property string modelData
                        x: [14, 48, 30][index]
                        y: [14, 14, 34][index]
                        width: 40
                        height: 40
                        address: "communityevent/face " + modelData
                    }
                }
                Headline {
                    x: 98
                    y: 10
                    width: parent.width - x - 12
                    text: CommunityEvent.participants
                    font.pixelSize: Theme.size.amount
                }
                Label {
                    x: 98
                    y: 48
                    width: parent.width - x - 12
                    text: Tr.text("communityevent.amount_participants", {amount: ""}).trim()
                    color: Ink.soft
                    wrapMode: Text.NoWrap
                }
            }
            Panel {
                readonly property string medal: ["", "bronze", "silver", "gold"][CommunityEvent.stage] ?? ""

                visible: CommunityEvent.paidIn > 0
                x: 1004
                y: 520
                width: 252
                height: 80

                SkinableImage {
                    x: 10
                    y: 8
                    width: 64
                    height: 64
                    address: parent.medal ? "communityevent/images/ico_" + parent.medal : CommunityEvent.currencyPicture
                }
                Label {
                    x: 84
                    y: 10
                    width: parent.width - x - 12
                    text: Tr.text("communityevent.your_share")
                    color: Ink.soft
                    font.pixelSize: Theme.size.small
                    wrapMode: Text.NoWrap
                }
                Amount { x: 84; y: 32; width: parent.width - x - 12; text: CommunityEvent.paidIn; font.pixelSize: Theme.size.amount }
            }
            DefaultButton {
                x: 1004
                y: 612
                width: 252
                hero: true
                disabled: scene.closed !== ""
                text: Tr.text(scene.closed || (CommunityEvent.paidIn > 0 ? "communityevent.pay_more" : "communityevent.join_in"))
                onClicked: scene.participating = true
            }
        },
        Podium { visible: scene.participating; x: 244; y: 360 },
        PayIn { visible: scene.participating; x: 900; y: 96; closed: scene.closed; onBackTapped: scene.participating = false }
    ]
    SkinableAudioInjector { id: bell; address: "communityevent/bell"; feature: CommunityEvent.name }
    SkinableAudioInjector { id: drop; address: "communityevent/coin"; feature: CommunityEvent.name }
}
