pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// After a collect: the tiers' gifts come up one by one.
Scene {
    id: scene

    readonly property SeasonCalendar calendar: PlusCalendar2.calendar(parameter.eventSlug ?? "")
    /// Each a tierGift. They stay as they were when it opened.
    property var gifts: []
    property string title
    property int firstDelay: 0
    property int nextDelay: 1000

    function finish() {
        for (let i = 0; i < gifts.length; ++i) {
            if (gifts[i].owned && !gifts[i].takenBefore)
                RewardFlights.send(RewardHelper.of(gifts[i].reward), cards.itemAt(i));
        }
        PlusCalendar2.statusUpdate(calendar.slug);
        closeScene();
    }

    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }

    Keys.onEscapePressed: finish()
    Keys.onBackPressed: finish()

    SeasonTies { scene: scene; calendar: scene.calendar; outlivesSeason: true }
    Cover { light: 0.9 }
    Rays { anchors.horizontalCenter: parent.horizontalCenter; y: -420; width: 1500; height: 1500 }
    Glow { anchors.horizontalCenter: parent.horizontalCenter; y: 40; width: 900; height: 560; color: Theme.color.glowValue; opacity: 0.7 }
    Confetti { anchors.fill: parent }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 42
        width: Math.min(implicitWidth, scene.width - 80)
        text: Theme.buttonText(scene.title)
        size: 76
        arc: 0.1
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 180
        spacing: Theme.space.group

        Repeater {
            id: cards
            model: scene.gifts

            TierGiftCard {
                required property var modelData
                required property int index

                gift: modelData
                delay: scene.firstDelay + index * scene.nextDelay
                onAppeared: jukebox.playTrack("gift-" + Math.min(3, index + 1))
                onTicked: jukebox.playTrack("tick")
            }
        }
    }
    SeasonButton {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 578
        width: Math.max(340, implicitWidth)
        hero: true
        text: Tr.text("pluscalendar2.great")
        onClicked: scene.finish()
    }
    Jukebox {
        id: jukebox
        associatedFeature: PlusCalendar2.name

        Track { name: "gift-1"; address: "pluscalendar2/sound/gift-1" }
        Track { name: "gift-2"; address: "pluscalendar2/sound/gift-2" }
        Track { name: "gift-3"; address: "pluscalendar2/sound/gift-3" }
        Track { name: "tick"; address: "pluscalendar2/sound/tick" }
    }
}
