pragma ComponentBehavior: Bound

import QtQuick
import Casino.LevelUp
import Casino.Profile
import Casino.Ui

/// A new level: its number on a star, its chips, and one after the other what it brings. It goes by itself.
Scene {
    id: scene

    readonly property var gifts: LevelUp.lines(parameter.rewardParams)
    /// The great number tells the first chips; a card would seem to give them once more.
    readonly property int counted: gifts.findIndex(line => line.slug.toLowerCase() === "chips")
    readonly property var lines: gifts.filter((line, i) => i !== counted)
    readonly property string bonus: parameter.bonus ?? LevelUp.loyaltyBonus()
    property int shownLines: 0

    needs: ["level"]
    seeThrough: false // a live lobby or game below would cost half of each frame
    entered: cover.opacity === 1
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    onClosing: LevelUp.finish()

    Keys.onEscapePressed: if (ground.interactable) closeScene()
    Keys.onBackPressed: if (ground.interactable) closeScene()

    component Popper: ParticleFlight {
        anchors.fill: parent
        transformOrigin: Item.Bottom
        mode: ParticleFlight.Fountain
        pictures: ["levelup/paper 1", "levelup/paper 2"]
        size: 20
        spawnCount: 50
        interval: 8
        spread: 20
        reach: Qt.size(640, 680)
        shortest: 2200
        longest: 3800
        Component.onCompleted: play()
    }
    component Note: SkinableAudioInjector {
        required property int index
        address: "levelup/note " + index
    }

    Cover { id: cover; light: 0.9 }
    Rays { x: star.x + (star.width - width) / 2; y: star.y + (star.height - height) / 2; width: 900; height: 900 }
    Popper { rotation: 14; points: [Qt.point(40, scene.height)] }
    Popper { rotation: -14; points: [Qt.point(scene.width - 40, scene.height)] }

    SkinableImage {
        id: star
        anchors.horizontalCenter: parent.horizontalCenter
        y: scene.lines.length > 4 ? -14 : 12
        address: "levelup/star"

        Lettering {
            anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: 14 }
            width: Math.min(implicitWidth, 210)
            text: String(scene.parameter.level)
            size: 132
        }
        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 276
            address: "levelup/ribbon"

            Caption {
                x: 56
                y: 8
                width: parent.width - 2 * x
                height: 50
                text: Theme.buttonText(Tr.text("levelup.new_level"))
                size: Theme.size.popup
                color: AssetManager.color("levelup/palette/ribbon")
            }
        }
    }
    Column {
        id: gains
        anchors.horizontalCenter: parent.horizontalCenter
        y: star.y + star.height + 18
        spacing: Theme.space.tile

        Plate {
            id: chips
            visible: false
            anchors.horizontalCenter: parent.horizontalCenter
            look: "well"
            width: amount.width + 96
            height: 64

            SkinableImage { x: -6; y: -8; width: 80; height: 80; address: "icons/chips" }
            Amount { id: amount; x: 78; anchors.verticalCenter: parent.verticalCenter; text: ticker.text; font.pixelSize: Theme.size.big }
        }
        Plate {
            visible: chips.visible && scene.bonus !== ""
            anchors.horizontalCenter: parent.horizontalCenter
            look: "pill done"
            width: loyalty.implicitWidth + 40
            height: 34

            Label { id: loyalty; anchors.centerIn: parent; text: Tr.text("levelup.loyalty_bonus") + " +" + scene.bonus }
        }
    }
    Grid {
        id: cards

        readonly property real start: gains.y + gains.height + Theme.space.card
        readonly property real room: scene.height - start - Theme.space.edge

        anchors.horizontalCenter: parent.horizontalCenter
        y: start + Math.max(0, room - height * scale) * 0.4
        columns: scene.lines.length === 4 ? 2 : Math.max(1, Math.min(3, scene.lines.length))
        spacing: Theme.space.tile
        transformOrigin: Item.Top
        scale: Math.min(scene.lines.length > 3 ? 1 : 1.3, room / Math.max(1, height), (scene.width - 48) / Math.max(1, width))

        Repeater {
            model: scene.lines

            Item {
                id: place

                required property levelRewardLine modelData
                required property int index
                readonly property bool shown: index < scene.shownLines
                /// How many the last row has.
                readonly property int last: scene.lines.length % cards.columns

                width: 300
                height: 72
                onShownChanged: {
                    arrival.start();
                    note.play();
                }

                Note { id: note; index: Math.min(8, place.index + 1) }
                LevelReward {
                    id: card
                    x: place.index < scene.lines.length - place.last ? 0 : (cards.columns - place.last) * (width + cards.spacing) / 2
                    width: parent.width
                    height: parent.height
                    record: place.modelData
                    opacity: 0
                }
                ParallelAnimation {
                    id: arrival
                    OpacityAnimator { target: card; from: 0; to: 1; duration: 160 }
                    ScaleAnimator { target: card; from: 0.6; to: 1; duration: 300; easing.type: Easing.OutBack }
                }
            }
        }
    }
    TapPlate {
        id: ground
        anchors.fill: parent
        look: ""
        animate: false
        clickSound: false
        interactable: false
        onTapped: scene.closeScene()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("levelup.go_on")
        Accessible.onPressAction: ground.click()
    }

    SkinableAudioInjector { id: fanfare; address: "levelup/fanfare" }
    NumberTicker { id: ticker; duration: 1000; easing.type: Easing.InQuad }
    Component.onCompleted: {
        Notifications.close(); // no banner hangs over the star
        fanfare.play();
        chips.visible = LevelUp.countChips(ticker, parameter.rewardParams);
    }
    SequentialAnimation {
        running: true

        ScaleAnimator { target: star; from: 3; to: 1; duration: 320; easing.type: Easing.InQuad }
        ScaleAnimator { target: star; from: 1.12; to: 1; duration: 260; easing.type: Easing.OutBack }
    }
    Timer { interval: 1500; running: true; onTriggered: ground.interactable = true }
    Timer { interval: 10000; running: true; onTriggered: scene.closeScene() }
    Timer { interval: 500; running: true; onTriggered: next.start() }
    Timer {
        id: next
        interval: 300
        repeat: scene.shownLines < scene.lines.length
        triggeredOnStart: true
        onTriggered: scene.shownLines++
    }
}
