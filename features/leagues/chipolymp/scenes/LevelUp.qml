pragma ComponentBehavior: Bound

import QtQuick
import Casino.ChipOlymp
import Casino.Ui

/// A win has reached the step: what it took, what is next, and what it pays. It is paid when this closes, in whatever way.
RewardScene {
    id: scene

    readonly property stageUp news: ChipOlymp.stageUpIn(parameter.data)
    /// How many were reached since the last time: the news tell of the highest, and pay for all.
    readonly property int steps: parameter.steps ?? 1

    function collect() {
        closeScene(button.mapToItem(null, button.width / 2, button.height / 2));
    }

    needs: ["data"]
    title: steps > 1 ? Tr.text("chipolymp.steps_up", {count: steps}) : Tr.text("chipolymp.step_up")
    text: Tr.text(steps > 1 ? "chipolymp.steps_up_text" : "chipolymp.step_up_text")
    picture: "chipolymp/medal"
    action: Tr.text("chipolymp.collect")
    button.visible: false
    onCollected: collect()
    Keys.onEscapePressed: collect()
    Keys.onBackPressed: collect()
    Component.onCompleted: {
        fanfare.play();
        target.countTo(news.targetNumber, 1000);
        nextTarget.countTo(news.nextNumber, 1000);
        bonus.countTo(news.winNumber, 1400);
    }

    component Count: PrizeCard {
        id: count

        signal counted

        property var to: 0

        function countTo(value: var, wait: int) {
            to = value;
            start.interval = wait;
            start.restart();
        }

        amount: ticker.text || "0"

        NumberTicker {
            id: ticker
            duration: 1000
            easing.type: Easing.OutBack
            onFinished: count.counted()
        }
        Timer {
            id: start
            onTriggered: ticker.run(0, count.to)
        }
    }

    Count {
        id: target
        icon: "chipolymp/step mark"
        label: Tr.text("chipolymp.reached")
        onCounted: { tick.visible = true; stamp.restart(); thud.play(); }

        Tick {
            id: tick
            visible: false
            x: target.width - width * 0.7
            y: -height * 0.3
            width: 72
            height: 72
            rotation: -10

            NumberAnimation on scale { id: stamp; running: false; from: 2.4; to: 1; duration: 500; easing.type: Easing.OutBack }
        }
    }
    Count {
        id: bonus
        best: true
        icon: "icons/chips"
        label: Tr.text("chipolymp.your_reward")
        onCounted: { scene.button.visible = true; arrive.restart(); }
    }
    Count {
        id: nextTarget
        visible: scene.news.nextNumber > 0 && ChipOlymp.move !== ChipOlymp.StageDown // it may come late
        icon: "chipolymp/flag"
        label: Tr.text("chipolymp.next_target")
    }
    NumberAnimation {
        id: arrive
        target: scene.button
        property: "scale"
        from: 0
        to: 1
        duration: 500
        easing.type: Easing.OutBack
    }
    SkinableAudioInjector { id: fanfare; address: "chipolymp/audio/step up"; feature: ChipOlymp.name }
    SkinableAudioInjector { id: thud; address: "chipolymp/audio/stamp"; feature: ChipOlymp.name }
}
