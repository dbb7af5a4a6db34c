pragma ComponentBehavior: Bound

import QtQuick
import Casino.Boosters
import Casino.Ui

RewardScene {
    id: scene

    readonly property var boosters: Array.from(parameter.boosters ?? []).filter(booster => booster?.type)
    /// Side by side they would be too small to be read.
    readonly property bool inRows: boosters.length > 7

    needs: ["boosters"]
    title: Tr.text("boosterinventoryv2.free_title")
    text: Tr.text("boosterinventoryv2.free_text")
    picture: "boosters/rocket"
    action: Tr.text("boosterinventoryv2.collect")
    follows: Boosters.collecting
    onCollected: Boosters.collectFreeBoosters()
    Component.onCompleted: {
        if (boosters.length === 0)
            closeScene();
    }

    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    RewardGrid {
        visible: scene.inRows
        width: scene.width - 2 * Theme.space.edge
        height: 220
        widest: 190
        rewards: scene.inRows ? scene.boosters : []
        delegate: RewardTile {
            required property var modelData

            width: parent?.parent.tileWidth ?? 0
            height: parent?.parent.tileHeight ?? 0
            reward: RewardHelper.of({type: modelData.type, multiplier: modelData.multiplier, amount: modelData.spinCount})[0]
        }
    }
    Repeater {
        model: scene.inRows ? [] : scene.boosters

        Column {
            id: gift

            required property var modelData

            width: Math.min(200, (scene.width - 48) / scene.boosters.length - 20)
            spacing: Theme.space.row

            BoosterCapsule {
                anchors.horizontalCenter: parent.horizontalCenter
                scale: Math.min(1, gift.width / width)
                type: gift.modelData.type
                multiplier: gift.modelData.multiplier ?? ""
                active: true
                line: Tr.text("rewards.booster_spins", {amount: gift.modelData.spinCount ?? 0})
            }
            Plate {
                look: "pill" // the rays behind it are bright
                width: parent.width
                height: 34

                Caption {
                    x: 12
                    width: parent.width - 24
                    height: parent.height
                    text: Tr.text(Boosters.nameKey(gift.modelData.type))
                    size: Theme.size.tile
                    color: Ink.main
                }
            }
        }
    }
}
