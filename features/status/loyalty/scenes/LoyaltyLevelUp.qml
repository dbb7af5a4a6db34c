pragma ComponentBehavior: Bound

import QtQuick
import Casino.Loyalty
import Casino.Ui

/// A new gem lands with a chime, and each thing that it brings is presented in turn.
Scene {
    id: scene

    readonly property loyaltyStanding standing: Loyalty.standing
    readonly property string gem: standing.level > 0 ? Tr.text("loyalty." + standing.gem) : Tr.text("loyalty.nostatus")

    function displayBenefits() {
        cards.next = 0;
        showcase.restart();
    }
    function openLoyaltyProgram() {
        ScenesManager.closeAllPopupScenes(); // this one too, and what it came over would hide the gems
        Loyalty.openMainScene();
    }

    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Component.onCompleted: Loyalty.refreshStatus()

    Cover { light: 0.9 }
    Rays { anchors.horizontalCenter: parent.horizontalCenter; y: -560; width: 1500; height: 1500 }
    Glow { anchors.horizontalCenter: parent.horizontalCenter; y: -40; width: 760; height: 520; color: Theme.color.glowValue }
    Confetti { anchors.fill: parent }
    SkinableImage {
        id: stone
        anchors.horizontalCenter: parent.horizontalCenter
        y: 34
        width: 200
        height: 200
        address: "profile/loyalty/ico_" + scene.standing.gem
    }
    Lettering {
        id: name
        anchors.horizontalCenter: parent.horizontalCenter
        y: 222
        width: Math.min(implicitWidth, scene.width * 0.62)
        look: "gold"
        size: 84
        text: Theme.buttonText(scene.gem)
    }
    Plate {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 326
        visible: cards.count > 0
        look: "pill plain"
        width: line.width + 44
        height: 38

        Label { id: line; anchors.centerIn: parent; text: Tr.text("loyalty.levelup_text") }
    }
    Row {
        id: row
        anchors.horizontalCenter: parent.horizontalCenter
        y: 382
        spacing: Theme.space.tile
        opacity: 0

        Repeater {
            id: cards

            property int next: 0

            model: RecordModel { records: Array.from(Loyalty.benefits).filter(benefit => benefit.granted); key: "type" }

            Benefit {
                id: card

                required property int index
                readonly property point middle: Qt.point(row.width / 2 - x - width / 2, -180)

                function present() {
                    colorize();
                    flight.restart();
                }

                width: Math.min(158, (scene.width - 80) / Math.max(1, cards.count) - row.spacing)
                height: 176
                greyAmount: 1
                transform: Translate { id: shift }

                SequentialAnimation {
                    id: flight

                    PropertyAction { target: card; property: "z"; value: 1 }
                    ParallelAnimation {
                        NumberAnimation { target: shift; property: "x"; to: card.middle.x; duration: 1000; easing.type: Easing.InOutQuad }
                        NumberAnimation { target: shift; property: "y"; to: card.middle.y; duration: 1000; easing.type: Easing.InOutQuad }
                        NumberAnimation { target: card; property: "scale"; to: 2.2; duration: 1000; easing.type: Easing.InOutQuad }
                    }
                    ParallelAnimation {
                        NumberAnimation { target: shift; property: "x"; to: 0; duration: 1000; easing.type: Easing.InOutQuad }
                        NumberAnimation { target: shift; property: "y"; to: 0; duration: 1000; easing.type: Easing.InOutQuad }
                        NumberAnimation { target: card; property: "scale"; to: 1; duration: 1000; easing.type: Easing.InOutQuad }
                    }
                    PropertyAction { target: card; property: "z"; value: 0 }
                }
            }
        }
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 600
        spacing: Theme.space.card

        DefaultButton { height: Theme.measure.hero; text: Tr.text("loyalty.to_program"); onClicked: scene.openLoyaltyProgram() }
        DefaultButton { width: 260; hero: true; text: Tr.text("div.ok"); onClicked: scene.closeScene() }
    }
    ParallelAnimation {
        running: true
        onFinished: scene.displayBenefits()

        SequentialAnimation {
            ParallelAnimation {
                NumberAnimation { target: stone; property: "y"; from: -260; to: 34; duration: 620; easing.type: Easing.OutBounce }
                NumberAnimation { target: stone; property: "scale"; from: 1.8; to: 1; duration: 420; easing.type: Easing.InQuad }
            }
            ScriptAction { script: chime.play() }
        }
        NumberAnimation { target: name; property: "scale"; from: 0.4; to: 1; duration: 460; easing.type: Easing.OutBack }
    }
    SequentialAnimation {
        id: showcase

        NumberAnimation { target: row; property: "opacity"; to: 1; duration: 500 }
        PauseAnimation { duration: 100 }
        ScriptAction { script: turns.start() }
    }
    Timer {
        id: turns
        interval: 1000
        repeat: true
        triggeredOnStart: true
        onTriggered: {
            while (cards.next < cards.count) {
                const card = cards.itemAt(cards.next++) as Benefit;
                if (card?.record.granted) {
                    card.present();
                    return;
                }
            }
            stop();
        }
    }
    SkinableAudioInjector { id: chime; address: "loyalty/chime"; feature: "loyalty" }
}
