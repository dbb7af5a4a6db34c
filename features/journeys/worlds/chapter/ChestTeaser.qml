pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// New stars leap one by one into the great chest; when they are enough, its chains fall.
Item {
    id: teaser

    property ChapterMap map
    property int fresh: 0
    property int chestBefore: 0
    property int chestAfter: 0
    /// Where the stars come from.
    property point from
    readonly property int total: map?.chapter.starAmountTotal ?? 0
    readonly property int stars: map?.chapter.starAmountCollected ?? 0

    signal over

    function fill() {
        bar.progress = total > 0 ? stars / total : 0;
    }
    function leap() {
        for (let i = 0; i < flock.count; ++i)
            flock.itemAt(i).leap();
    }
    function tease() {
        visible = true;
        bar.snapToProgress(total > 0 ? (stars - fresh) / total : 0);
        chest.shown = JourneyTools.chest(Math.max(0, chestBefore < 0 ? 2 : chestBefore), chestBefore < 0 ? "opened" : "chained");
        way.restart();
    }

    visible: false

    Item {
        id: panel
        x: teaser.width
        y: teaser.height / 2 - 210
        width: 520
        height: 420

        Rays { anchors.centerIn: chest; width: 620; height: 620 }
        GreatChest { id: chest; anchors.horizontalCenter: parent.horizontalCenter; width: 300; height: 276 }
        ProgressBar {
            id: bar
            x: 40
            y: 312
            width: 440
            height: 28
            kind: ProgressBar.Value
            moveSpeed: 0.5
        }
        Repeater {
            model: 3
            Item {
                id: goal
                required property int index
                readonly property int stars: JourneyTools.goalOf(teaser.map?.endpoint ?? JourneyWorlds.activeNode, index)
                x: 40 + 440 * (teaser.total > 0 ? stars / teaser.total : 0)
                y: 298
                SkinableImage {
                    address: teaser.stars >= goal.stars ? "journeyworlds/general/star-full" : "journeyworlds/general/star-empty"
                    x: -28
                    width: 56
                    height: 56
                }
                Caption {
                    x: -40
                    y: 56
                    width: 80
                    height: 30
                    text: goal.stars
                    size: 24
                    color: Ink.value
                }
            }
        }
    }
    Repeater {
        id: flock
        model: teaser.fresh

        SkinableImage {
            id: star

            required property int index
            readonly property point home: Qt.point(teaser.width / 2 - 34, teaser.height / 2 - 130)

            function leap() {
                flight.start();
            }

            address: "journeyworlds/general/star-full"
            width: 68
            height: 68
            scale: 0

            SequentialAnimation {
                id: flight
                PauseAnimation { duration: star.index * 200 }
                ParallelAnimation {
                    SequentialAnimation {
                        NumberAnimation { target: star; property: "scale"; from: 0; to: 1.2; duration: 250; easing.type: Easing.OutQuint }
                        NumberAnimation { target: star; property: "scale"; to: 0; duration: 250; easing.type: Easing.InQuint }
                    }
                    NumberAnimation {
                        target: star
                        property: "x"
                        from: teaser.from.x
                        to: star.home.x
                        duration: 500
                        easing.type: Easing.InQuad
                    }
                    NumberAnimation {
                        target: star
                        property: "y"
                        from: teaser.from.y
                        to: star.home.y
                        duration: 500
                        easing.type: Easing.InOutBack
                    }
                }
                ScriptAction {
                    script: {
                        Sounds.playOneShot("journeyworlds/sounds/kling", AudioChannels.SFX, 1, 1.5, JourneyWorlds.name);
                        punch.restart();
                    }
                }
            }
        }
    }
    RotationAnimator { id: punch; target: chest; from: -5; to: 0; duration: 200; easing.type: Easing.OutElastic }
    SequentialAnimation {
        id: way
        onFinished: {
            teaser.visible = false;
            teaser.over();
        }

        NumberAnimation { target: panel; property: "x"; to: teaser.width / 2 - 260; duration: 500; easing.type: Easing.OutBack }
        ScriptAction { script: teaser.leap() }
        PauseAnimation { duration: 500 + 200 * teaser.fresh }
        ScriptAction { script: teaser.fill() }
        PauseAnimation { duration: 500 }
        ScriptAction {
            script: {
                if (teaser.chestAfter === teaser.chestBefore)
                    return;
                chest.shown = JourneyTools.chest(Math.max(0, teaser.chestBefore), "unchained");
                chest.play("unlock");
                Sounds.playOneShot(
                    "journeyworlds/sounds/chapter-collect/zb-bigchest-chest"
                        + (teaser.chestAfter < 0 ? 3 : teaser.chestAfter + 1)
                        + "_unlock",
                    AudioChannels.SFX,
                    1,
                    1,
                    JourneyWorlds.name
                );
            }
        }
        PauseAnimation { duration: teaser.chestAfter === teaser.chestBefore ? 1000 : 3000 }
        NumberAnimation { target: panel; property: "x"; to: teaser.width; duration: 500; easing.type: Easing.InCubic }
    }
}
