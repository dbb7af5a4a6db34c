pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The totem makes keys: they gather in its bowl until the player takes them.
JourneyOverlay {
    id: scene

    readonly property factoryLook look: JourneyPlus.look
    readonly property plusKeyFactory factory: JourneyWorlds.plusKeyFactory
    readonly property bool produces: factory.productionPerDay > 0
    readonly property string mood: look.night ? "plus" : "default"
    readonly property string idle: look.style + "_idle"

    function goBack() {
        if (parameter.openChapterSceneOnBack ?? false)
            JourneyScenes.openChapter();
        else if (parameter.eventWorld)
            JourneyScenes.open(JourneyScenes.EventWorld, parameter.eventWorld);
        else if (JourneyWorlds.isJourneyLobby)
            closeScene();
        else
            JourneyScenes.open(JourneyScenes.World);
    }
    function produce() {
        totem.setAnimation(0, look.style + "_produce-shake", false);
        sounds.fadeOut(look.plusActive ? "totem-idle-plus" : "totem-idle", 1);
        sounds.playTrack(look.plusActive ? "totem-production-plus" : "totem-production");
    }
    function rest() {
        totem.setAnimation(0, idle, true);
        sounds.fadeIn(look.plusActive ? "totem-idle-plus" : "totem-idle", 1);
    }

    onBackWanted: goBack()
    Component.onCompleted: {
        sounds.fadeIn(look.night ? "ambient-plus" : "ambient", 1);
        sounds.fadeIn(look.plusActive ? "totem-idle-plus" : "totem-idle", 1);
        JourneyGuide.factoryOpened();
    }

    Connections {
        target: JourneyPlus.collecting
        function onSucceeded() {
            scene.produce();
            keys.burst();
        }
    }
    Jukebox {
        id: sounds
        associatedFeature: JourneyWorlds.name
        Track { name: "ambient"; address: "journeyworlds/factory/ambient"; loop: true }
        Track { name: "ambient-plus"; address: "journeyworlds/factory/ambient-plus"; loop: true }
        Track { name: "totem-idle"; address: "journeyworlds/factory/totem-idle"; loop: true }
        Track { name: "totem-idle-plus"; address: "journeyworlds/factory/totem-idle-plus"; loop: true }
        Track { name: "totem-production"; address: "journeyworlds/factory/totem-production" }
        Track { name: "totem-production-plus"; address: "journeyworlds/factory/totem-production-plus" }
    }
    SkinableImage {
        anchors.centerIn: parent
        width: 1680
        height: 720
        scale: Math.max(1, scene.width / width)
        address: "journeyworlds/factory/" + scene.mood
    }
    Repeater {
        model: scene.look.night ? 14 : 0

        Glow {
            id: firefly
            required property int index
            width: 26
            height: 26
            color: Theme.color.glowValue
            x: scene.width * ((index * 37 % 100) / 100)
            y: 330 + index * 53 % 260

            SequentialAnimation on opacity {
                loops: Animation.Infinite
                PauseAnimation { duration: firefly.index * 190 }
                OpacityAnimator { from: 0; to: 1; duration: 900 }
                OpacityAnimator { from: 1; to: 0; duration: 1100 }
            }
        }
    }
    Item {
        id: stage
        x: (scene.width - width) / 2 - 130
        y: 120
        width: 700
        height: 600

        SkinableSkeletonGraphic {
            visible: scene.look.secondTotem
            address: "journeyworlds/factory/monkey-" + scene.mood
            startingAnimation: "plus_monkey-" + scene.mood
            x: -30
            y: 280
        }
        Glow {
            anchors.horizontalCenter: parent.horizontalCenter
            y: -20
            width: 560
            height: 520
            color: AssetManager.color("journeyworlds/palette/plus")
            opacity: 0.25 + 0.4 * (scene.factory.storageSpace > 0 ? scene.factory.collectableAmount / scene.factory.storageSpace : 0)
        }
        SkinableSkeletonGraphic {
            id: totem
            address: "journeyworlds/factory/totem-" + scene.look.style
            startingAnimation: scene.idle
            x: 185
            y: 20
            onCompleted: (track, name) => { if (name !== scene.idle) scene.rest(); }
        }
        SkinableImage {
            address: scene.look.style === "1111" ? "journeyworlds/factory/bowl plus" : "journeyworlds/factory/bowl"
            x: 180
            y: 366
        }
        SkinableImage {
            address: "journeyworlds/factory/light"
            x: 208
            y: 388
            opacity: 0.15 + 0.85 * fill.progress

            Behavior on opacity { NumberAnimation { duration: 600 } }
        }
        Repeater {
            model: Math.min(6, scene.factory.collectableAmount)

            SkinableImage {
                required property int index
                address: "journeyworlds/key-factory/icon-key"
                width: 62
                height: 62
                x: 214 + index * 42
                y: 364 + (index % 2) * 10
                rotation: -24 + index * 17
            }
        }
        Item {
            id: keys

            function burst() {
                spark.restart();
            }

            x: 350
            y: 390
            Rays { id: rays; anchors.centerIn: parent; width: 620; height: 620; opacity: 0 }
            SequentialAnimation {
                id: spark
                NumberAnimation { target: rays; property: "opacity"; to: 1; duration: 200 }
                PauseAnimation { duration: 700 }
                NumberAnimation { target: rays; property: "opacity"; to: 0; duration: 500 }
            }
        }
    }
    Card {
        id: panel
        objectName: "collect-card"
        x: scene.width - width - Theme.space.edge - Stage.notch
        y: 130
        width: 330
        height: 330

        Headline { x: 20; y: 18; width: 290; horizontalAlignment: Text.AlignHCenter; text: Tr.text("journey-worlds.key_factory") }
        SkinableImage { address: "journeyworlds/key-factory/icon-key"; x: 36; y: 66; width: 92; height: 92 }
        Amount { x: 136; y: 78; width: 170; font.pixelSize: 44; text: scene.factory.collectableAmount + " / " + scene.factory.storageSpace }
        Label {
            x: 136
            y: 130
            width: 174
            color: Ink.soft
            text: Tr.text("journey-worlds.factory_per_hour", {value: scene.factory.productionPerHour})
        }
        ProgressBar {
            id: fill
            x: 24
            y: 182
            width: 282
            height: 24
            progress: scene.factory.full ? 1 : scene.produces ? 1 - next.left / 3600 : 0
        }
        Label {
            x: 24
            y: 212
            width: 282
            horizontalAlignment: Text.AlignHCenter
            color: Ink.soft
            text: scene.factory.full ? Tr.text("journey-worlds.factory_full")
                : scene.produces && scene.factory.collectableAmount > 0 ? Tr.text("journey-worlds.next_key", {time: next.text})
                : ""
        }
        Countdown { id: next; until: JourneyPlus.nextBooking; onEnded: JourneyPlus.booked() }
        DefaultButton {
            objectName: "collect-btn"
            x: 20
            y: 244
            width: 290
            height: 70
            kind: DefaultButton.Primary
            disabled: scene.factory.collectableAmount < 1
            text: disabled && scene.produces ? next.text : Tr.text("journey-worlds.collect")
            follows: JourneyPlus.collecting
            onClicked: JourneyPlus.collectKeys()
        }
    }
    TapPlate {
        id: plusCard
        visible: JourneyPlus.ownedCount !== 3
        look: "best"
        x: panel.x
        y: panel.y + panel.height + Theme.space.card
        width: 330
        height: 136
        onTapped: JourneyScenes.open(JourneyScenes.PlusShop)
        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("journey-worlds.factory_plus")
        Accessible.onPressAction: plusCard.click()

        SkinableImage { address: "journeyworlds/plus/offers-season/new-plus-pass2"; x: -6; y: 4; width: 150; height: 128 }
        Label {
            x: 140
            y: 12
            width: 176
            height: 112
            verticalAlignment: Text.AlignVCenter
            font.pixelSize: Theme.size.tile
            text: Tr.text("journey-worlds.factory_plus")
        }
    }
    JourneyHeader {
        title: Tr.text("journey-worlds.key_factory")
        onBack: scene.goBack()
        onClose: scene.finishVisit()
    }
}
