pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotLeaderboard
import Casino.League
import Casino.Play
import Casino.Ui

/// How the round works, and what each place is paid.
FeatureScene {
    id: scene

    title: Tr.text("personaljackpotleague.title")
    backdrop: "personaljackpotleague/track"
    until: JackpotLeaderboard.roundEnd
    onEnded: JackpotLeaderboard.refresh()
    Component.onCompleted: {
        JackpotLeaderboard.refresh(); // another round may run by now
        JackpotLeaderboard.showPlaces();
    }

    Panel {
        id: about
        width: scene.width < 1280 ? 264 : 300
        height: parent.height

        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 12
            width: 160
            height: 160
            address: "personaljackpotleague/icon"
        }
        LeagueMiniButton { x: parent.width - width - 14; y: 14; width: 48; height: 48 }
        Headline {
            id: place
            visible: JackpotLeaderboard.ownRank > 0
            x: 14
            y: 178
            width: parent.width - 2 * x
            text: Tr.text("personaljackpotleague.your_place", {rank: JackpotLeaderboard.ownRank})
            horizontalAlignment: Text.AlignHCenter
        }
        Paragraph {
            x: scene.width < 1280 ? 14 : 24
            y: place.visible ? place.y + place.height + 12 : place.y
            width: parent.width - 2 * x
            text: Tr.text("personaljackpotleague.about")
            color: Ink.main
            horizontalAlignment: Text.AlignHCenter
        }
        DefaultButton {
            x: 20
            y: parent.height - height - 20
            width: parent.width - 2 * x
            height: Theme.measure.hero
            kind: DefaultButton.Primary
            text: Tr.text("teaser.play")
            onClicked: {
                if (PlayScene.active)
                    scene.closeScene();
                JackpotLeaderboard.play();
            }
        }
    }
    LoadingView {
        x: about.width + 20
        width: parent.width - x
        height: parent.height
        loading: JackpotLeaderboard.overview
        rows: false
        overArt: true
        empty { icon: "icons/trophy"; title: Tr.text("personaljackpotleague.no_places") }

        ListView {
            id: list
            anchors.fill: parent
            orientation: ListView.Horizontal
            spacing: Theme.space.card
            clip: contentWidth > width
            boundsBehavior: Flickable.StopAtBounds
            model: RecordModel { records: JackpotLeaderboard.places }
            delegate: Panel {
                id: block

                required property placeReward record
                required property int index
                readonly property var all: RewardHelper.of(record.rewards)
                readonly property var points: all.find(reward => reward.key === "leaguepoints")
                readonly property var other: all.find(reward => reward.key !== "leaguepoints")

                width: Math.max(140, (list.width - list.spacing * (list.count - 1)) / Math.max(1, list.count))
                height: list.height - y
                y: Math.min(3, index) * 22 // as on a podium

                PlaceCup {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 18
                    width: 130
                    place: block.record.from
                    text: block.record.last > block.record.from ? `${block.record.from}–${block.record.last}` : block.record.from
                }
                Headline {
                    x: 10
                    y: 158
                    width: parent.width - 2 * x
                    text: block.record.last > block.record.from
                        ? Tr.text("personaljackpotleague.places", {from: block.record.from, to: block.record.last})
                        : Tr.text("personaljackpotleague.place", {rank: block.record.from})
                    horizontalAlignment: Text.AlignHCenter
                }
                Row {
                    visible: block.points !== undefined
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 206
                    spacing: 8

                    Amount { text: block.points?.amountText ?? ""; font.pixelSize: Theme.size.popup }
                    SkinableImage { width: 34; height: 34; address: "league/points" }
                }
                Label {
                    visible: block.points !== undefined
                    x: 10
                    y: 246
                    width: parent.width - 2 * x
                    text: Tr.text("league.league_points")
                    color: Ink.soft
                    font.pixelSize: Theme.size.small
                    horizontalAlignment: Text.AlignHCenter
                }
                RewardTile {
                    id: prize
                    visible: block.other !== undefined
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 286
                    width: parent.width - (parent.width < 190 ? 20 : 36)
                    height: parent.height - y - 18
                    amount: block.other?.amountOnCard ?? ""
                    text: block.other?.countedName ?? ""

                    // The lower the place, the smaller its pile.
                    RewardPicture {
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: prize.height - 84 - height
                        width: Math.min(prize.width - 8, prize.height - 96) * (1 - 0.16 * Math.min(3, block.index))
                        height: width
                        reward: block.other
                    }
                }
            }
        }
    }
}
