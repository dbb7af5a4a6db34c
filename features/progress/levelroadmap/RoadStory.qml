import QtQuick
import Casino.LevelRoadmap
import Casino.Ui

/// The billboard in the middle of the screen: what the level opens, its gift, and the way there.
Item {
    id: story

    property roadmapMilestone milestone
    property bool lit: false
    readonly property var colors: AssetManager.palette("levelroadmap")

    readonly property int level: visible ? milestone.level : 0

    y: 327
    onLevelChanged: if (level > 0) entry.restart()

    ParallelAnimation {
        id: entry
        ScaleAnimator { target: story; from: 0.6; to: 1; duration: 250; easing.type: Easing.OutBack }
        OpacityAnimator { target: story; from: 0; to: 1; duration: 200 }
    }

    Item {
        y: -story.y

        Rays { visible: story.lit; x: -210; y: -66; width: 420; height: 420 }
        SkinableImage { x: -260; y: 136; address: "levelroadmap/great board " + (story.lit ? "done" : "locked") }
        RoadPicture { slug: story.milestone.slug; lit: story.lit; size: Theme.measure.worldBar ? 118 : 150; foot: 206; sways: true }
        Column {
            x: -172
            y: 220
            width: 344
            spacing: 4

            Headline {
                width: parent.width
                text: story.milestone.name
                color: story.colors.light
                font.pixelSize: Theme.size.popup
                fontSizeMode: Text.HorizontalFit
                wrapMode: Text.NoWrap
                minimumPixelSize: 18
                horizontalAlignment: Text.AlignHCenter
            }
            Label {
                width: parent.width
                height: 46
                text: story.milestone.description
                color: story.colors.soft
                font.pixelSize: Theme.size.small
                fontSizeMode: Text.Fit
                lineHeight: 0.95
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
        }
        RoadReward { visible: story.milestone.pays; y: 318; milestone: story.milestone; size: 25 }
        DefaultButton {
            visible: story.lit && story.milestone.pays
            x: -140
            y: 370
            width: 280
            height: 62
            kind: DefaultButton.Primary
            text: Tr.text("levelroadmap.collect")
            follows: LevelRoadmap.collecting
            onClicked: LevelRoadmap.collect(story.milestone.level)
        }
        DefaultButton {
            /// 0: there is no way there; undefined: it is open.
            readonly property var fromLevel: LevelRoadmap.closed[story.milestone.slug]

            visible: story.lit && !story.milestone.pays && fromLevel !== 0
            x: -140
            y: 370
            width: 280
            height: 62
            text: fromLevel > 0 ? Tr.text("teaser.from_level", {level: fromLevel})
                : wait.running ? wait.text
                : Tr.text("levelroadmap.check_it_out")
            disabled: wait.running || fromLevel > 0
            onClicked: LevelRoadmap.openFeature(story.milestone.slug)
        }
        Tick { visible: story.lit && !story.milestone.pays; x: 167; y: 180; width: 46; height: 46 }
        Plate {
            visible: !story.lit
            look: "badge rank"
            x: 167
            y: 180
            width: 46
            height: 46

            SkinableImage { anchors { fill: parent; margins: 8 } address: "icons/lock" }
        }
        Caption {
            visible: !story.lit
            x: -170
            y: 382
            width: 340
            height: 36
            text: Tr.text("levelroadmap.level", {level: story.milestone.level})
            size: Theme.size.amount
            color: story.colors.soft
        }
    }
    Countdown { id: wait; until: LevelRoadmap.opensAt[story.milestone.slug] ?? new Date(0) }
}
