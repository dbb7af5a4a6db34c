pragma ComponentBehavior: Bound

import QtQuick
import Casino.Digger
import Casino.Ui

/// The finds of a game, one popping in after the other.
RewardScene {
    id: scene

    readonly property var rewards: Digger.rewardsIn(parameter.rewards)

    title: Tr.text("dinodigger.finds")
    picture: "dinodigger/tile"
    action: Tr.text("dinodigger.collect")
    onCollected: {
        press.play();
        // Without a connection they stay in the diary, whose button opens this again.
        const sent = Digger.collect();
        for (let i = 0; sent && i < items.count; ++i)
            RewardFlights.send([rewards[i]], items.itemAt(i));
        closeScene();
    }

    SkinableAudioInjector { id: press; address: "dinodigger/Sounds/collect_button_press"; feature: Digger.name }
    SkinableAudioInjector { id: popup; address: "dinodigger/Sounds/collect_layer_item_popup"; feature: Digger.name }

    Repeater {
        id: items
        model: scene.rewards

        RewardTile {
            id: item

            required property var modelData
            required property int index

            width: Math.min(176, (scene.width - 80) / Math.max(1, items.count) - 20)
            height: 196
            scale: 0
            reward: modelData

            SequentialAnimation {
                running: true
                PauseAnimation { duration: 150 * item.index }
                ScriptAction { script: popup.play() }
                NumberAnimation { target: item; property: "scale"; to: 1; duration: 350; easing.type: Easing.OutBack }
            }
        }
    }
}
