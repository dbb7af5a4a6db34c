pragma ComponentBehavior: Bound

import QtQuick
import Casino.Boosters
import Casino.Clubs
import Casino.GameList
import Casino.Ui

/// The task of the hour: its game, how far the members are, and who did most. When all is over, what came of it.
Panel {
    id: panel

    readonly property clubChallengeView view: ClubChallenges.view
    /// The members who did most would reach below the button.
    readonly property bool low: height < 580

    Headline { x: Theme.space.edge; y: 18; width: panel.width - 2 * x; text: Tr.text(panel.view.titleKey) }
    Item {
        visible: panel.view.showsTask
        anchors { fill: parent; topMargin: 62 }

        Item {
            id: slot
            visible: panel.view.game !== ""
            x: Theme.space.edge
            width: 132
            height: 158

            Plate { visible: panel.view.golden; look: "golden tile"; anchors.fill: parent; anchors.margins: -5 }
            SimpleGameIcon { anchors.fill: parent; game: panel.view.game; interactable: false }
            SkinableImage { visible: panel.view.golden; x: -14; y: -18; width: 52; height: 52; address: "rewards/goldenslot" }
        }
        Column {
            x: slot.visible ? slot.x + slot.width + 18 : Theme.space.edge
            width: panel.width - x - Theme.space.edge
            height: 158
            spacing: 12

            Label {
                width: parent.width
                height: 82
                text: ClubChallenges.task
                font.pixelSize: Theme.size.tile
                fontSizeMode: Text.Fit
                minimumPixelSize: Theme.size.small
            }
            ProgressBar {
                width: parent.width
                height: 22
                progress: panel.view.taskProgress
                showPercent: true
                kind: panel.view.bonus ? ProgressBar.Chosen : ProgressBar.Value
            }
            Label {
                visible: text !== ""
                width: parent.width
                text: panel.view.bonus ? Tr.text("clubs.member_bonus", {amount: panel.view.bonus}) : ""
                color: Ink.done
                font.pixelSize: Theme.size.small
            }
        }
        TapPlate {
            id: booster

            readonly property int spins: ClubChallenges.boosterSpins

            visible: Boosters.active && !panel.view.collectable // the task is done
            look: spins >= 0 ? "chosen" : "row"
            x: Theme.space.edge
            y: panel.low ? 168 : 176
            width: panel.width - 2 * x
            height: 60
            onTapped: ClubChallenges.activateBooster()

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text("rewards.clubs-challenge-booster")
            Accessible.description: state.text
            Accessible.onPressAction: booster.click()

            SkinableImage { x: 12; y: 8; width: 44; height: 44; address: "rewards/clubs-challenge-booster" }
            Label {
                x: 68
                width: state.x - x - 8
                anchors.verticalCenter: parent.verticalCenter
                text: Tr.text("rewards.clubs-challenge-booster")
            }
            Label {
                id: state
                x: parent.width - width - 44
                width: Math.min(implicitWidth, parent.width * 0.4)
                anchors.verticalCenter: parent.verticalCenter
                text: booster.spins >= 0 ? booster.spins + " " + Tr.text("clubs.booster_spins", {count: booster.spins})
                    : Tr.text("clubs.booster_off")
                color: booster.spins >= 0 ? Ink.done : Ink.quiet
            }
            Glyph {
                name: "next"
                color: Ink.soft
                x: parent.width - 34
                anchors.verticalCenter: parent.verticalCenter
                width: 22
                height: 22
            }
        }
        SkinableImage {
            visible: !panel.view.collectable && ClubChallenges.contributors.length === 0
            anchors.horizontalCenter: parent.horizontalCenter
            y: panel.low ? 272 : 284
            width: panel.low ? 84 : 130
            height: width
            address: "clubs/icons/cheer"
        }
        Label {
            visible: !panel.view.collectable
            x: Theme.space.edge
            y: booster.y + 70
            width: panel.width - 2 * x
            text: Tr.text(ClubChallenges.contributors.length ? "clubs.best_contributors" : "clubs.no_best_contributors")
            color: Ink.soft
            font.pixelSize: Theme.size.small
        }
        Flickable {
            id: best

            /// Hats stand out above the discs.
            readonly property real above: 20

            visible: !panel.view.collectable
            x: Theme.space.edge
            y: (panel.low ? 273 : 294) - above
            width: panel.width - 2 * x
            height: people.y + people.height
            contentWidth: people.width
            interactive: contentWidth > width
            clip: interactive
            flickableDirection: Flickable.HorizontalFlick
            boundsBehavior: Flickable.StopAtBounds

            Row {
                id: people

                readonly property int count: ClubChallenges.contributors.length

                y: best.above
                spacing: 14

                Repeater {
                    model: RecordModel { records: ClubChallenges.contributors; key: "userId" }

                    Column {
                        id: row

                        required property clubMemberCard record

                        // Of more than four, half of the next looks in.
                        width: Math.min(
                            104,
                            people.count > 4 ? (best.width - 4 * people.spacing) / 4.5 : (best.width - 3 * people.spacing) / 4
                        )

                        KnownPlayer { id: person; userId: row.record.userId }
                        AvatarDisc { anchors.horizontalCenter: parent.horizontalCenter; width: panel.low ? 42 : 64; player: person.player }
                        NameLabel {
                            width: parent.width
                            text: person.name
                            font.pixelSize: Theme.size.small
                            horizontalAlignment: Text.AlignHCenter
                        }
                        Amount {
                            width: parent.width
                            text: row.record.bet ? Tr.text("clubs.bet_size", {amount: row.record.bet}) : ""
                            font.pixelSize: Theme.size.small
                            horizontalAlignment: Text.AlignHCenter
                        }
                    }
                }
            }
        }
        RewardGrid {
            visible: panel.view.collectable
            x: Theme.space.edge
            y: 170 + (proceed.y - 170 - height) / 2
            width: panel.width - 2 * x
            height: 176
            most: 4
            spacing: Theme.space.tile
            rewards: panel.view.collectable ? RewardHelper.of(panel.view.rewards) : []
        }
        DefaultButton {
            id: proceed
            x: Theme.space.edge
            y: parent.height - height - Theme.space.edge
            width: panel.width - 2 * x
            height: panel.low ? 64 : 76
            kind: DefaultButton.Primary
            visible: panel.view.collectable || panel.view.game !== ""
            text: Tr.text(panel.view.collectable ? "clubs.collect" : "clubs.play_slot")
            follows: ClubChallenges.collecting
            onClicked: panel.view.collectable ? ClubChallenges.collectRewards() : ClubChallenges.startTask()
        }
    }
    Column {
        visible: !panel.view.showsTask
        x: Theme.space.edge
        y: 74
        width: panel.width - 2 * x
        spacing: Theme.space.tile

        component Sum: Plate {
            id: sum

            required property string picture
            required property string words
            required property int count

            look: "row"
            width: parent.width
            height: 96

            SkinableImage { x: 18; anchors.verticalCenter: parent.verticalCenter; width: 68; height: 68; address: sum.picture }
            Label {
                x: 104
                width: number.x - x - 10
                anchors.verticalCenter: parent.verticalCenter
                text: sum.words
                font.pixelSize: Theme.size.tile
            }
            Amount {
                id: number
                x: parent.width - width - 24
                anchors.verticalCenter: parent.verticalCenter
                text: sum.count
                font.pixelSize: Theme.size.big
            }
        }

        Sum { picture: "clubs/popups/positive"; words: Tr.text("clubs.tasks_completed"); count: panel.view.finished }
        Sum { picture: "clubs/popups/negative"; words: Tr.text("clubs.tasks_failed"); count: panel.view.failed }
        Sum { picture: "icons/key"; words: Tr.text("clubs.keys_found"); count: panel.view.keys }
        Paragraph {
            width: parent.width
            topPadding: 10
            text: next.running ? Tr.text("clubs.new_challenge_in", {time: Format.readable(next.left, 4)})
                : Tr.text("clubs.new_challenge_soon")
            font.pixelSize: Theme.size.tile
            horizontalAlignment: Text.AlignHCenter
        }
    }
    Countdown { id: next; until: panel.view.next }
}
