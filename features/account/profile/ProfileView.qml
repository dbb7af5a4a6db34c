pragma ComponentBehavior: Bound

import QtQuick
import Casino.Profile
import Casino.Ui

/// Who the player is: their avatar on its pedestal, their level with its rewards, and how they stand in other features.
ProfilePage {
    id: view

    signal avatarWanted

    Item {
        x: view.stageX - 260 * scale
        y: view.narrower > 0 ? Math.min(84, 644 - 616 * scale) : 0 // the id stands below the name
        transformOrigin: Item.TopLeft
        scale: 1 - view.narrower / 2300

        // On a tablet its light comes out from behind the menu.
        Item {
            y: view.narrower > 0 ? Math.max(0, (116 - parent.y) / parent.scale) : 0
            width: 520
            height: 720 - y
            clip: y > 0

            SkinableImage { y: -parent.y; address: "profile/pedestal" }
        }
        TapPlate {
            id: me
            x: 114
            y: 196
            width: 292
            height: 292
            onTapped: view.avatarWanted()

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text("profile.change_avatar")
            Accessible.onPressAction: me.click()

            ProgressRing { anchors.fill: parent; progress: UserData.levelProgress; thickness: 16 }
            Mannequin { anchors.centerIn: parent; width: 212; own: true; ring: "league/frame" }
            Item { anchors.centerIn: parent; width: 254; height: 254; Place { name: "profile avatar" } }
            Badge {
                anchors.horizontalCenter: parent.horizontalCenter
                y: me.height - 34
                kind: Badge.Best
                size: 28
                text: Format.toChipString(UserData.level)
            }
        }
        NameLabel {
            x: 100
            y: 562
            width: 320
            text: UserData.userName
            color: Theme.inkOn("tile violet").main
            font.family: Theme.font.display
            font.pixelSize: Theme.size.big
            minimumPixelSize: Theme.size.least // it can't be read in full elsewhere
            horizontalAlignment: Text.AlignHCenter
        }
    }
    UserIdButton { x: view.stageX - 150; y: 652; width: 300 }
    Panel {
        x: view.panelX
        y: view.panelY
        width: parent.width - x - 24
        height: 696 - y

        // The level takes the room that rewards and tiles leave.
        Card {
            id: level

            readonly property bool tall: height > 280

            x: Theme.space.inner
            y: x
            width: parent.width - 2 * x
            height: lower.y - y - (lower.height > 0 ? Theme.space.tile : 0)

            SkinableImage {
                id: star
                address: "profile/level star"
                width: level.tall ? Math.min(340, level.height - 130) : Math.min(180, level.height + 8)
                height: width
                x: level.tall ? (level.width - width) / 2 : Theme.space.row
                y: (level.height - height - (level.tall ? words.height + 16 : 0)) / 2
            }
            Column {
                id: words
                x: level.tall ? 72 : star.x + star.width + Theme.space.row
                y: level.tall ? star.y + star.height - 8 : (level.height - height) / 2
                width: level.width - x - (level.tall ? x : Theme.space.edge)
                spacing: 4

                Headline {
                    width: parent.width
                    text: Tr.text("profile.level", {level: Format.toChipString(UserData.level)})
                    font.pixelSize: Theme.size.popup
                    horizontalAlignment: level.tall ? Text.AlignHCenter : Text.AlignLeft
                }
                ProgressBar {
                    width: parent.width
                    height: 20
                    progress: UserData.isMaxLevel ? 1 : UserData.levelProgress
                    showPercent: true
                }
                Label {
                    visible: level.height > 130
                    width: parent.width
                    topPadding: 4
                    text: UserData.isMaxLevel ? Tr.text("profile.top_level") : Tr.text("profile.keep_spinning", {level: UserData.level + 1})
                    color: Ink.soft
                    horizontalAlignment: level.tall ? Text.AlignHCenter : Text.AlignLeft
                }
            }
        }
        Column {
            id: lower
            x: level.x
            y: parent.height - height - x
            width: level.width
            spacing: Theme.space.tile

            Headline { visible: rewards.count > 0; x: 4; text: Tr.text("profile.level_rewards"); font.pixelSize: Theme.size.section }
            Flickable {
                visible: rewards.count > 0
                width: parent.width
                // A tablet has room for three rows and the edge of the next.
                height: Math.min(contentHeight, view.panelY > 120 ? 3 * 68 + 8 : 4 * 68 - 8)
                contentHeight: cards.height
                interactive: contentHeight > height
                clip: interactive

                Grid {
                    id: cards
                    columns: 2
                    spacing: Theme.space.row

                    Repeater {
                        model: RecordModel { id: rewards; records: Profile.levelRewards }
                        delegate: LevelReward {
                            width: (lower.width - Theme.space.row) / 2
                            height: Profile.levelRewards.length > 4 ? 60 : 72
                        }
                    }
                }
            }
            Row {
                visible: tiles.count > 0
                spacing: Theme.space.row

                Place {
                    id: tiles
                    name: "profile tiles"
                    viewWidth: (lower.width + Theme.space.row) / Math.max(1, count) - Theme.space.row
                    viewHeight: 148
                }
            }
        }
    }
}
