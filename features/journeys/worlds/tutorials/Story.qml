pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The totem explains: all is dimmed but for the one thing that it speaks of, and only that can be touched.
Scene {
    id: scene

    readonly property Item target: JourneyGuide.target
    readonly property var texts: JourneyGuide.texts
    readonly property int view: JourneyGuide.view
    /// Of what is lit, in this scene's units.
    property rect lit
    /// Of what takes the tap there, and of the cross beside it.
    property rect aim
    property rect cross
    property real breath: 0
    property real openness: 0
    property int spoken: -1
    /// The totem stands where there is more room.
    readonly property bool atRight: target === null || lit.x + lit.width / 2 < width / 2

    /// Where an item is now; the last place while it has hardly moved.
    function placeOf(item: Item, last: rect): rect {
        if (item === null)
            return Qt.rect(0, 0, 0, 0);
        const place = item.mapToItem(scene, 0, 0, item.width, item.height);
        const moved = Math.abs(place.x - last.x) + Math.abs(place.y - last.y) + Math.abs(place.width - last.width);
        return moved > 0.3 ? place : last;
    }
    function follow() {
        if (target === null)
            return;
        lit = placeOf(target, lit);
        aim = placeOf(JourneyGuide.button, aim);
        cross = placeOf(JourneyGuide.cross, cross);
    }
    function begin() {
        if (view === 0) {
            closeScene();
            return;
        }
        spoken = -1;
        follow();
        target === null ? hole.close() : hole.open();
        if (!totem.rising)
            speakNext();
    }
    function speakNext() {
        if (spoken + 1 >= sentences.count)
            return;
        ++spoken;
        const sentence = sentences.itemAt(spoken) as SpokenText;
        sentence.animate();
        totem.startTalking(sentence.duration);
    }
    /// What a moving map has carried off the screen can't be tapped itself.
    function isInSight(): bool {
        const x = lit.x + lit.width / 2, y = lit.y + lit.height / 2;
        return target === null || (x > 0 && x < width && y > 0 && y < height);
    }
    function tapBeside() {
        if (next.running) { // the player is quicker than the view
            next.stop();
            begin();
        }
        if (!totem.talking && spoken >= 0) {
            isInSight() ? JourneyGuide.tappedBeside() : JourneyGuide.tapped();
            return;
        }
        spoken = sentences.count - 1;
        for (let i = 0; i < sentences.count; ++i)
            (sentences.itemAt(i) as SpokenText).finishAnimation();
        totem.stopTalking();
    }

    /// The card that is lit closes as well.
    function leaveCard() {
        const cross = JourneyGuide.cross as IconButton;
        closeScene();
        cross?.click();
    }

    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    onViewChanged: if (view > 0) next.restart()
    onClosing: JourneyGuide.left()
    Component.onCompleted: {
        if (view === 0) {
            next.start();
            return;
        }
        totem.appear();
        tune.fadeIn(JourneyGuide.plus ? "plus-music" : "default-music", 1);
    }
    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    Timer { id: next; interval: 0; onTriggered: scene.begin() }
    Connections {
        target: JourneyGuide
        function onOver() {
            scene.closeScene();
        }
    }
    Jukebox {
        id: tune
        associatedFeature: JourneyWorlds.name
        Track { name: "default-music"; address: "journeyworlds/default-music"; channel: AudioChannels.Music; loop: true; volume: 0.6 }
        Track { name: "plus-music"; address: "journeyworlds/plus-music"; channel: AudioChannels.Music; loop: true; volume: 0.6 }
    }
    FrameAnimation { running: scene.target !== null; onTriggered: scene.follow() }

    TapPlate {
        id: beside
        anchors.fill: parent
        animate: false
        clickSound: false
        onTapped: scene.tapBeside()
        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("journey-worlds.story_on")
        Accessible.onPressAction: beside.click()
    }
    Item {
        anchors.fill: parent
        clip: true

        // All around the hole is the border of one great plate.
        Rectangle {
            id: hole

            readonly property real reach: 2400
            readonly property real room: (scene.lit.width > 300 ? 18 : 10) + scene.breath // flags stand out of a card
            readonly property real holeWidth: (scene.lit.width + 2 * room) * scene.openness
            readonly property real holeHeight: (scene.lit.height + 2 * room) * scene.openness

            function open() {
                opening.to = 1;
                opening.restart();
            }
            function close() {
                opening.stop();
                scene.openness = 0;
            }

            x: scene.lit.x + scene.lit.width / 2 - width / 2
            y: scene.lit.y + scene.lit.height / 2 - height / 2
            width: holeWidth + 2 * reach
            height: holeHeight + 2 * reach
            radius: reach + Math.min(28, holeWidth / 2, holeHeight / 2)
            color: "transparent"
            border { width: reach; color: Qt.alpha(Theme.color.window, 0.8) }
        }
    }
    NumberAnimation { id: opening; target: scene; property: "openness"; from: 0; duration: 500; easing.type: Easing.OutBack }
    SequentialAnimation {
        running: scene.target !== null
        loops: Animation.Infinite
        NumberAnimation { target: scene; property: "breath"; from: 0; to: 8; duration: 500; easing.type: Easing.InOutSine }
        NumberAnimation { target: scene; property: "breath"; from: 8; to: 0; duration: 500; easing.type: Easing.InOutSine }
    }
    Rectangle {
        visible: scene.target !== null
        x: scene.lit.x + (scene.lit.width - width) / 2
        y: scene.lit.y + (scene.lit.height - height) / 2
        width: hole.holeWidth
        height: hole.holeHeight
        radius: Math.min(28, width / 2, height / 2)
        color: "transparent"
        border { width: 4; color: Theme.color.glowValue }
    }
    TapPlate {
        id: spot
        objectName: "lit"
        visible: scene.target !== null
        enabled: !opening.running // the second tap of a quick finger isn't meant for the next view
        x: scene.aim.x
        y: scene.aim.y
        width: Math.max(44, scene.aim.width)
        height: Math.max(44, scene.aim.height)
        animate: false
        onTapped: JourneyGuide.tapped()
        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("journey-worlds.story_here")
        Accessible.onPressAction: spot.click()
    }
    TapPlate {
        id: leaving
        visible: scene.cross.width > 0
        x: scene.cross.x
        y: scene.cross.y
        width: scene.cross.width
        height: scene.cross.height
        animate: false
        onTapped: scene.leaveCard()
        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("div.close")
        Accessible.onPressAction: leaving.click()
    }
    SkinableImage {
        id: hand

        property real way: 0

        visible: scene.target !== null && scene.openness > 0.5
        address: scene.atRight ? "journeyworlds/guide/hand left" : "journeyworlds/guide/hand right"
        width: 84
        height: 84
        x: scene.atRight ? Math.min(scene.width - 90, scene.aim.x + scene.aim.width + 16 + way)
            : Math.max(6, scene.aim.x - width - 16 - way)
        y: scene.aim.y + (scene.aim.height - height) / 2

        SequentialAnimation {
            running: hand.visible
            loops: Animation.Infinite
            NumberAnimation { target: hand; property: "way"; from: 40; to: 0; duration: 500 }
            NumberAnimation { target: hand; property: "way"; from: 0; to: 40; duration: 500 }
        }
    }
    Item {
        id: content
        width: 470
        height: parent.height
        x: scene.atRight ? scene.width - width - Theme.space.edge - Stage.notch : Theme.space.edge + Stage.notch

        Behavior on x { NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.InOutQuad } }
        TalkingTotem {
            id: totem
            plus: JourneyGuide.plus
            onRisen: if (scene.spoken < 0) scene.speakNext()
            x: scene.atRight ? content.width - width : 0
            y: content.height - height + 14
            // The totem looks at what it speaks of.
            transform: Scale { origin.x: 150; xScale: scene.atRight ? -1 : 1 }
        }
        Plate {
            id: plate
            look: "panel"
            width: content.width
            height: speech.height + 48
            y: totem.y - height - 2

            Plate {
                look: "panel"
                z: -1
                rotation: 45
                width: 34
                height: 34
                x: scene.atRight ? plate.width - 190 : 150
                y: plate.height - 22
            }
            Column {
                id: speech
                x: 26
                y: 24
                width: parent.width - 52
                spacing: 14

                Repeater {
                    id: sentences
                    model: scene.texts

                    SpokenText {
                        required property string modelData
                        width: speech.width
                        spoken: Tr.text(modelData)
                        onDone: scene.speakNext()
                    }
                }
                ButtonRow {
                    width: speech.width

                    DefaultButton {
                        visible: !JourneyGuide.explaining
                        height: 52
                        text: Tr.text("journey-worlds.story_leave")
                        onClicked: { JourneyGuide.skipAll(); scene.closeScene(); }
                    }
                    // The button keeps its place, or a second tap would skip the tour; nor is that meant for the next view.
                    DefaultButton {
                        opacity: opening.running ? 0 : 1
                        enabled: opacity > 0
                        kind: scene.target === null ? DefaultButton.Primary : DefaultButton.Secondary
                        height: 52
                        text: Tr.text(scene.target === null ? "journey-worlds.story_on" : "div.ok")
                        onClicked: JourneyGuide.understood()
                    }
                }
            }
        }
    }
}
