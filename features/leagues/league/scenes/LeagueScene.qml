pragma ComponentBehavior: Bound

import QtQuick
import Casino.League
import Casino.Ui

/// All divisions from the highest down, with the ranking of the player's own.
FeatureScene {
    id: scene

    readonly property bool placed: League.division > 0
    /// Another season has rankings of its own.
    readonly property date seasonEnd: League.seasonEnd

    onSeasonEndChanged: League.showDivisions()
    until: League.seasonEnd
    help: "league/scenes/leaguehelp"
    header: [
        // Over the edge of the skin's bar.
        LeagueCrest { x: 4 - Theme.space.group; y: 22; width: 144; division: League.division },
        Lettering {
            x: Math.max(0, 150 - Theme.space.group)
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, parent.width - x)
            look: "title"
            size: Theme.size.screen
            text: Theme.buttonText(
                scene.placed ? Tr.text("league.of_division", {league: Tr.text("league.division_" + League.division)})
                    : Tr.text("league.league")
            )
        }
    ]
    Component.onCompleted: League.showDivisions()

    Panel {
        id: own
        width: 340
        height: parent.height

        Label {
            x: 166
            y: 14
            width: parent.width - x - 16
            text: Tr.text("league.league")
            color: Ink.soft
            font.pixelSize: Theme.size.small
        }
        Headline {
            x: 166
            y: 36
            width: parent.width - x - 16
            text: scene.placed ? Tr.text("league.your_rank", {rank: League.rankText}) : Tr.text("loyalty.nostatus")
        }
        Label {
            y: 112
            width: parent.width
            text: Tr.text(prize.text ? "league.prize_now" : "league.no_prize_now")
            color: Ink.soft
            font.pixelSize: Theme.size.small
            horizontalAlignment: Text.AlignHCenter
        }
        Glow {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 100
            width: 320
            height: 240
            color: Theme.color.glowValue
            opacity: 0.5
        }
        SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; y: 138; width: 220; height: 160; address: "league/chest" }
        Amount {
            id: prize
            x: 20
            y: 288
            width: parent.width - 2 * x
            height: 48
            text: League.ownReward
            font.pixelSize: 38
            horizontalAlignment: Text.AlignHCenter
        }
        Plate {
            visible: scene.placed
            look: "row"
            x: 16
            y: 340
            width: parent.width - 2 * x
            height: 142

            Repeater {
                model: scene.placed ? 3 : 0

                Plate {
                    id: step
                    required property int index
                    readonly property int wanted: League.division + 1 - index
                    readonly property int division: Math.max(1, Math.min(11, wanted))
                    readonly property bool now: index === 1

                    visible: division === wanted
                    look: now ? "chosen" : ""
                    x: 4 + index * 100 + (League.division === 1 ? 50 : League.division === 11 ? -50 : 0)
                    y: now ? 6 : 0
                    width: 100
                    height: (parent?.height ?? 0) - 2 * y

                    LeagueCrest {
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: step.now ? 8 : 26
                        width: step.now ? 78 : 58
                        division: step.division
                    }
                    NameLabel {
                        x: 4
                        y: parent.height - (step.now ? 32 : 38)
                        width: parent.width - 8
                        text: Tr.text("league.division_" + step.division)
                        font.pixelSize: Theme.size.least
                        horizontalAlignment: Text.AlignHCenter
                    }
                }
            }
        }
        Label {
            x: 20
            y: 486
            width: parent.width - 2 * x
            text: Tr.text("league.time_left") + " " + Format.readable(season.left, 2)
            color: Ink.soft
            font.pixelSize: Theme.size.small
        }
        ProgressBar {
            x: 20
            y: 510
            width: parent.width - 2 * x
            height: 12
            progress: League.seasonSeconds > 0 ? season.left / League.seasonSeconds : 0
            moveSpeed: 0.2
        }
        Countdown { id: season; until: League.seasonEnd }
        DefaultButton {
            x: 20
            y: parent.height - height - 16
            width: parent.width - 2 * x
            height: 58
            kind: DefaultButton.Primary
            text: Tr.text("teaser.play")
            onClicked: League.play()
        }
    }
    LoadingView {
        x: own.width + 20
        width: parent.width - x
        height: parent.height
        loading: League.divisions
        empty { icon: "icons/trophy"; title: Tr.text("league.empty"); text: Tr.text("league.empty_text") }

        LeagueList { anchors.fill: parent }
    }
}
