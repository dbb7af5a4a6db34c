import QtQuick
import Casino.Tutorial
import Casino.Ui

/// Dims all but one thing, at which the mascot points. It closes with true when that thing is tapped.
Scene {
    id: scene

    readonly property ObjectTutorial tutorial: TutorialStory.current as ObjectTutorial
    readonly property Item target: tutorial?.parent ?? null
    property bool isLit: false
    /// Found anew when the screen changes its size.
    readonly property rect spot: isLit && target && width > 0 ? target.mapToItem(scene, 0, 0, target.width, target.height)
        : Qt.rect(width / 2, 0, 0, 0)
    readonly property bool isHigh: spot.y < height / 2

    undisturbed: true
    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    Timer {
        interval: 1 + 1000 * (scene.tutorial?.startDelay ?? 0)
        running: true
        onTriggered: scene.isLit = true
    }
    Rectangle {
        anchors.fill: parent
        color: Theme.color.cover
        opacity: scene.isLit && scene.target ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: 1000 } }
    }
    TapPlate {
        id: beside
        anchors.fill: parent
        animate: false
        onTapped: scene.closeScene()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("div.close")
        Accessible.onPressAction: beside.click()
    }
    TapPlate {
        id: copy
        visible: scene.spot.width > 0
        x: scene.spot.x
        y: scene.spot.y
        width: scene.spot.width
        height: scene.spot.height
        onTapped: scene.closeScene(true)

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("tutorial_story.try")
        Accessible.onPressAction: copy.click()

        Glow { anchors.centerIn: parent; width: copy.width + 160; height: copy.height + 160; color: Theme.color.glowValue }
        ShaderEffectSource { // with its shadow
            anchors { fill: parent; margins: -16 }
            sourceItem: copy.visible ? scene.target : null
            sourceRect: Qt.rect(-16, -16, width, height)
        }
        SkinableImage {
            x: (copy.width - width) / 2
            y: (scene.isHigh ? copy.height + 12 : -height - 12) + (zumbel.swing - 0.5) * 14
            width: 72
            height: 72
            rotation: scene.isHigh ? 0 : 180
            address: "tutorialstory/finger"
        }
    }
    Item {
        visible: scene.isLit
        x: Math.max(Theme.space.edge, Math.min(scene.spot.x + scene.spot.width / 2 - width + 60, scene.width - width - 60))
        y: scene.isHigh ? scene.spot.y + scene.spot.height + 100 : scene.spot.y - height - 90
        width: 660
        height: 220

        ZumbelCharacter { id: zumbel; x: 440; mood: scene.tutorial?.mood ?? "idle_small" }
        TapPlate {
            id: bubble
            look: "bubble"
            anchors.verticalCenter: parent.verticalCenter
            width: 420
            height: words.height + 56
            onTapped: scene.closeScene()

            Accessible.role: Accessible.Button
            Accessible.name: Markup.plain(words.text)
            Accessible.onPressAction: bubble.click()

            Plate {
                look: "bubble tail"
                z: -1
                x: bubble.width - 16
                y: bubble.height / 2 - 14
                width: 28
                height: 28
                rotation: 45
            }
            Paragraph {
                id: words
                x: 28
                y: 28
                width: bubble.width - 56
                text: Tr.text("tutorial_story." + (scene.tutorial?.slug ?? "hello"))
                color: Ink.main
                font.pixelSize: Theme.size.title
            }
            CloseButton { x: bubble.width - width / 2 - 8; y: -height / 2 }
        }
    }
}
