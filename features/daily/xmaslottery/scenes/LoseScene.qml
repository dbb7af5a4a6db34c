pragma ComponentBehavior: Bound

import QtQuick
import Casino.UserActions
import Casino.Ui
import Casino.XmasLottery

/// No prize this time, but a consolation to choose.
FeatureScene {
    id: scene

    readonly property var groups: XmasLottery.consolationGroups(parameter.groups ?? [])
    readonly property var colors: AssetManager.palette("xmaslottery")
    /// -1: the groups are shown.
    property int chosen: -1
    property point from

    function goBack() {
        if (chosen >= 0)
            chosen = -1;
        else
            closeScene();
    }

    title: Tr.text("xmaslottery.title")
    backdrop: "xmaslottery/night"
    needed: 1000
    Component.onCompleted: if (groups.length === 0) closeScene()

    world: [
        Rectangle { x: -200; y: -300; width: 1680; height: 1020; color: scene.colors.veil },
        Item {
            width: 1280
            height: 720
            opacity: scene.chosen < 0 ? 1 : 0
            visible: opacity > 0
            enabled: scene.chosen < 0

            Behavior on opacity { NumberAnimation { duration: 300 } }

            Headline {
                x: 140
                y: 104
                width: 1000
                text: Tr.text("xmaslottery.lost")
                color: scene.colors.snow
                font.pixelSize: Theme.size.big
                horizontalAlignment: Text.AlignHCenter
            }
            Label {
                x: 140
                y: 156
                width: 1000
                text: Tr.text("xmaslottery.choose")
                color: scene.colors.snow
                font.pixelSize: Theme.size.tile
                horizontalAlignment: Text.AlignHCenter
            }
            Row {
                id: row
                x: 640 - width / 2
                y: 216
                spacing: 28
                scale: Math.min(1, 1200 / width)

                Repeater {
                    model: scene.groups

                    RewardsGroup {
                        id: group

                        required property rewardsGroupData modelData
                        required property int index

                        rewards: modelData
                        name: Tr.text("xmaslottery.group", {amount: index + 1})
                        onTapped: {
                            scene.from = Qt.point(row.x + x, row.y + y);
                            scene.chosen = index;
                        }
                    }
                }
            }
        },
        Item {
            width: 1280
            height: 720
            opacity: scene.chosen < 0 ? 0 : 1
            visible: opacity > 0
            enabled: scene.chosen >= 0

            Behavior on opacity { NumberAnimation { duration: 300 } }

            Headline {
                x: 140
                y: 116
                width: 1000
                text: Tr.text("xmaslottery.group", {amount: scene.chosen + 1})
                color: scene.colors.snow
                font.pixelSize: Theme.size.big
                horizontalAlignment: Text.AlignHCenter
            }
            Repeater {
                id: items
                model: scene.chosen < 0 ? [] : scene.groups[scene.chosen].rewards

                CosmeticRewardItem {
                    required property var modelData
                    required property int index

                    reward: RewardHelper.of(modelData)[0]
                    name: ["hat", "frame", "effect"].includes(modelData.subType) ? Tr.text("xmaslottery." + modelData.subType)
                        : modelData.type === "avatar" ? Tr.text("xmaslottery.picture")
                        : reward?.name ?? ""
                    x: 640 - (items.count * 254 - 24) / 2 + index * 254
                    y: 216
                    from: scene.from
                    delay: (items.count - index) * 100
                }
            }
            Row {
                x: 640 - width / 2
                y: 560
                spacing: 20

                DefaultButton {
                    height: Theme.measure.hero
                    width: Math.max(220, implicitWidth)
                    text: Tr.text("xmaslottery.back")
                    onClicked: scene.chosen = -1
                }
                DefaultButton {
                    hero: true
                    width: Math.max(340, implicitWidth)
                    text: Tr.text("xmaslottery.collect")
                    costs: true
                    follows: XmasLottery.collecting
                    onClicked: XmasLottery.collect(scene.groups[scene.chosen])
                }
            }
        }
    ]
}
