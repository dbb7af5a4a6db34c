pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

Item {
    id: page

    readonly property var players: [
        { name: "Mira", line: "Night owls", picture: "panda", points: "12,840", reward: "5,000,000" },
        { name: "Theodor the Third of Marble Bay", line: "Lucky seven", picture: "tiger", points: "11,905", reward: "3,000,000" },
        { name: "Pepper", line: "Moon riders", picture: "frog", points: "11,460", reward: "2,000,000" },
        { name: "Leona", line: "Golden hour", picture: "lion", points: "10,220", reward: "1,000,000" },
        { name: "Big Ben", line: "Night owls", picture: "bear", points: "9,870", reward: "1,000,000" },
        { name: "Skipper", line: "Ice breakers", picture: "penguin", points: "9,415", reward: "600,000" },
        { name: "Stardust", line: "Wild hearts", picture: "unicorn", points: "9,130", reward: "600,000" }
    ]

    Lettering {
        x: 178
        y: 16
        width: Math.min(implicitWidth, 310)
        look: "title"
        text: Theme.buttonText(Words.say("Ruby league"))
        size: Theme.size.screen
    }
    Tabs { x: 508; y: 16; width: 370; model: [Words.say("League"), Words.say("Friends"), Words.say("Club")] }
    TimeLeft { x: 930; y: 16; width: 250; height: 48; text: Words.say("Ends in 2d 04h"); size: Theme.size.text }
    CloseButton { x: 1204; y: 12 }

    Card {
        x: 24
        y: 92
        width: 340
        height: 604

        Label { x: 166; y: 14; text: Words.say("Division 3"); color: Ink.soft; font.pixelSize: Theme.size.small }
        Headline { x: 166; y: 35; width: 158; text: Words.say("You are 12th") }
        Label {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 112
            text: Words.say("Your prize now")
            color: Ink.soft
            font.pixelSize: Theme.size.small
        }
        Glow {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 110
            width: 300
            height: 240
            color: Theme.color.glowValue
            opacity: 0.5
        }
        SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; y: 130; width: 160; height: 160; address: "common/chest" }
        Headline {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 288
            text: "400,000"
            color: Ink.value
            font.pixelSize: Theme.size.big
        }
        RewardGrid {
            x: 24
            y: 344
            width: 292
            height: 150
            rewards: RewardHelper.toRewards([{ type: "joker", amount: "15" }, { type: "freespins", amount: "20", extra: "20" }])
        }
        DefaultButton { x: 24; y: 512; width: 292; height: 66; text: Words.say("Play"); kind: DefaultButton.Primary }
        SkinableImage { x: 0; y: -76; width: 150; height: 150; address: "common/crest ruby" }
    }
    Repeater {
        model: page.players

        ListRow {
            required property var modelData
            required property int index
            x: 384
            y: 92 + index * 72
            place: String(index + 1)
            name: modelData.name
            line: modelData.line
            picture: "avatars/" + modelData.picture
            points: modelData.points
            reward: modelData.reward
        }
    }
    ListRow {
        x: 384
        y: 628
        own: true
        place: "12"
        name: "Nova"
        line: Words.say("580 stars to place 11")
        picture: "avatars/fox"
        points: "7,715"
        reward: "400,000"
    }
}
