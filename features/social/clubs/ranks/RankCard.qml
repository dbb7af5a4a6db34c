pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Ui

/// A stop on the road: done, reached, or still to come.
Item {
    id: stop

    required property clubRankCard record
    property bool raised: false
    property bool isLast: false
    readonly property bool isCurrent: record.status === "current"
    readonly property real ground: raised ? 136 : 206

    width: 300

    Accessible.role: Accessible.StaticText
    Accessible.name: title.text + ", " + levels.text

    // The way to the next stop, with a golden dot for each part that is done.
    Repeater {
        model: stop.isLast ? 0 : 9

        SkinableImage {
            required property int index
            readonly property real share: (index + 1) / 10

            visible: Math.abs(share - 0.5) < 0.25 // the others would shine through a badge that is still to come
            x: stop.width * (0.5 + share) - 8
            y: stop.ground + (stop.raised ? 70 : -70) * share + Math.sin(share * Math.PI) * 26 - 8
            width: 16
            height: 16
            address: share <= stop.record.progress ? "clubs/rank/dot done" : "clubs/rank/dot"
        }
    }
    RankBadge {
        id: badge
        anchors.horizontalCenter: parent.horizontalCenter
        y: stop.ground - height / 2
        width: stop.isCurrent ? 270 : 216
        height: width
        rank: stop.record.rank
        opacity: stop.record.status === "future" ? 0.7 : 1
    }
    Tick { visible: stop.record.status === "past"; x: stop.width / 2 + 46; y: stop.ground + 42; width: 44; height: 44 }
    SkinableImage {
        visible: stop.record.status === "future"
        x: stop.width / 2 + 42
        y: stop.ground + 34
        width: 54
        height: 54
        address: "icons/lock"
    }
    Plate {
        id: sign
        look: stop.isCurrent ? "own" : "card"
        x: 10
        y: stop.ground + 130
        width: stop.width - 20
        height: words.height + 26

        Column {
            id: words
            x: 12
            y: 13
            width: parent.width - 24
            spacing: 6

            Headline {
                id: title
                width: parent.width
                text: stop.record.rank > 0 ? Tr.text("clubs.rank_title", {number: stop.record.number}) : Tr.text("clubs.rank_title_none")
                font.pixelSize: Theme.size.popup
                horizontalAlignment: Text.AlignHCenter
            }
            Label {
                id: levels
                width: parent.width
                text: Tr.text("clubs.level", {number: stop.record.levels})
                color: Ink.soft
                font.pixelSize: Theme.size.tile
                horizontalAlignment: Text.AlignHCenter
            }
            Label {
                visible: stop.isCurrent
                width: parent.width
                text: Tr.text("clubs.now_at_level", {number: Clubs.club.rankLevel})
                horizontalAlignment: Text.AlignHCenter
            }
            ProgressBar { visible: stop.isCurrent; width: parent.width; height: 16; progress: Clubs.club.rankLevelProgress / 100 }
            Label {
                visible: stop.record.status === "past" && stop.record.achieved !== ""
                width: parent.width
                text: Tr.text("clubs.achieved_on", {date: stop.record.achieved})
                color: Ink.done
                font.pixelSize: Theme.size.small
                horizontalAlignment: Text.AlignHCenter
            }
            Row {
                visible: stop.record.status === "future" && (stop.record.unlocks !== "" || stop.record.unlockIcon !== "")
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 6

                SkinableImage { id: icon; visible: address !== ""; width: 54; height: 54; address: stop.record.unlockIcon }
                Label {
                    visible: text !== ""
                    width: words.width - (icon.visible ? 60 : 0)
                    text: stop.record.unlocks || (icon.visible ? Tr.text("clubs.rank_reward_club_jackpot") : "")
                    color: Ink.value
                    horizontalAlignment: Text.AlignHCenter
                }
            }
        }
    }
}
