import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// Everything that was left of the season, at once.
Scene {
    id: scene

    readonly property SeasonCalendar calendar: PlusCalendar2.calendar(parameter.eventSlug ?? "")
    readonly property var rewards: SeasonGifts.allRewards(parameter.response)

    function finish() {
        spawner.sendHome();
        PlusCalendar2.finishCollectAll(calendar.slug);
        closeScene();
    }

    needs: ["response"]
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }

    Keys.onEscapePressed: finish()
    Keys.onBackPressed: finish()

    SeasonTies { scene: scene; calendar: scene.calendar; outlivesSeason: true }
    Cover { light: 0.9 }
    Rays { anchors.horizontalCenter: parent.horizontalCenter; y: -420; width: 1500; height: 1500 }
    Confetti { anchors.fill: parent }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 36
        width: Math.min(implicitWidth, scene.width - 80)
        text: Theme.buttonText(Tr.text("pluscalendar2.season_done"))
        size: 70
        arc: 0.1
    }
    Flickable {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 160
        width: Math.min(scene.width - 80, 1120)
        height: 396
        contentHeight: flow.height
        interactive: contentHeight > height
        clip: interactive

        Flow {
            id: flow
            readonly property bool fits: height < 210 && width * 1.35 < parent.width

            // A single row takes the middle, and grows.
            x: (parent.width - width) / 2
            y: fits ? 98 : 0
            scale: fits ? 1.35 : 1
            width: Math.min(parent.width, Math.max(1, spawner.count) * 188 - spacing)
            spacing: Theme.space.card

            RewardSpawner { id: spawner; rewards: scene.rewards }
        }
    }
    SeasonButton {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 582
        width: Math.max(340, implicitWidth)
        hero: true
        text: Tr.text("pluscalendar2.great")
        onClicked: scene.finish()
    }
}
