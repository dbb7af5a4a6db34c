import QtQuick
import Casino.CommunityEvent
import Casino.Ui

/// One of the three goals: what gold earns, and how it stands.
Card {
    id: card

    required property communityGoal goal
    property bool over: false
    /// The running one is larger, and shows the progress.
    property int progress: -1

    readonly property var reward: RewardHelper.of(goal.rewards)[0]
    readonly property bool missed: goal.status === "missed" || (goal.status === "running" && over)
    readonly property string note: missed ? Tr.text("communityevent.missed_reward")
        : goal.status === "collected" ? Tr.text("communityevent.collected_reward")
        : goal.status === "locked" || goal.status === "running" ? Tr.text("communityevent.current_goal_reward")
        : Tr.text("communityevent.reached")
    readonly property string sign: missed ? "close" : goal.status === "collected" ? "tick" : ""
    readonly property string picture: missed ? ""
        : goal.status === "locked" ? "communityevent/lock"
        : goal.status === "running" ? "communityevent/hourglass"
        : ""

    visible: goal.goal > 0
    best: progress >= 0
    Accessible.role: Accessible.StaticText
    Accessible.name: `${title.text}, ${Markup.plain(words.text)}, ${note}`

    RewardWords { id: words; reward: card.reward }
    Headline {
        id: title
        x: card.best ? 156 : 12
        y: card.best ? 18 : 10
        width: parent.width - x - (card.best ? 20 : 12)
        text: Tr.text("communityevent.goal_number", {amount: card.goal.goal})
        font.pixelSize: card.best ? Theme.size.amount : Theme.size.section
        horizontalAlignment: Text.AlignHCenter
    }
    Item {
        x: card.best ? 14 : (parent.width - width) / 2
        y: card.best ? 12 : 36
        width: card.best ? 136 : 78
        height: width

        Glow {
            anchors.centerIn: parent
            width: parent.width * 1.5
            height: width
            color: Theme.color.glowValue
            opacity: card.best ? 0.8 : 0.3
        }
        RewardPicture {
            visible: card.goal.status !== "missed"
            anchors.fill: parent
            reward: card.reward
            counted: true
            opacity: card.goal.status === "locked" ? 0.7 : 1
        }
        SkinableImage { visible: card.goal.status === "missed"; anchors.fill: parent; address: card.reward?.image ?? ""; grey: true }
    }
    Amount {
        visible: text !== ""
        x: title.x
        y: card.best ? 74 : 112
        width: title.width
        height: card.best ? 40 : 28
        text: card.best || !words.name ? words.brief : words.brief ? words.brief + " " + words.name : words.name
        font.pixelSize: card.best ? Theme.size.big : Theme.size.tile
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
    Label {
        x: title.x
        y: card.best ? 56 : 140
        width: title.width
        text: card.note
        color: card.goal.status === "collected" ? Ink.done : Ink.soft
        font.pixelSize: Theme.size.small
        wrapMode: Text.NoWrap
        horizontalAlignment: Text.AlignHCenter
    }
    Label {
        visible: card.best
        x: title.x
        y: 114
        width: title.width
        text: words.name
        color: Ink.soft
        font.pixelSize: Theme.size.small
        wrapMode: Text.NoWrap
        horizontalAlignment: Text.AlignHCenter
    }
    ProgressBar {
        visible: card.best
        x: 20
        y: 152
        width: parent.width - 40
        height: 26
        kind: ProgressBar.Value
        progress: card.progress / 100
    }
    Plate {
        visible: card.sign !== "" || card.picture !== ""
        look: card.sign === "tick" ? "tick" : "disc"
        x: parent.width - width * 0.75
        y: -height * 0.32
        width: card.best ? 46 : 40
        height: width

        SkinableImage { anchors.centerIn: parent; width: parent.width * 0.64; height: width; address: card.picture }
        Glyph { anchors.centerIn: parent; width: parent.width * 0.5; height: width; name: card.sign; color: Ink.main; thickness: 0.18 }
    }
}
