import QtQuick
import Casino.Achievements
import Casino.Ui

/// An achievement in its niche. A tap shows its details, or its rewards when some wait.
TapPlate {
    id: card

    required property achievement record
    readonly property var colors: AssetManager.palette("achievements")
    readonly property string title: Tr.named(record.textKey + "_name", record.achievementSlug)
    readonly property string deed: Tr.text(record.waits ? "achievements.card_button_collect" : "achievements.card_button_details")

    look: ""
    width: 204
    height: 364
    onTapped: ScenesManager.showPopupScene(
        record.waits ? "achievements/scenes/collectachievementscene" : "achievements/scenes/infopopupscene",
        {achievementData: record}
    )

    Accessible.role: Accessible.Button
    Accessible.name: `${title}, ${deed}`
    Accessible.description: record.complete ? unlocked.text : record.percentText
    Accessible.onPressAction: card.click()

    SkinableImage {
        address: `achievements/niche ${card.record.waits ? "hot " : card.record.metal === "none" ? "none " : ""}${card.record.ribbon}`
    }
    Glow {
        id: halo
        x: -28
        y: -10
        width: 260
        height: 280
        color: Theme.color.glowValue
        opacity: 0
    }
    AchievementIcon { id: medal; y: 46; record: card.record }
    Plate {
        look: "disc"
        x: 6
        y: 14
        width: 40
        height: 40

        AchievementSideIcon { anchors { fill: parent; margins: 7 } game: card.record.game; icon: card.record.sideIcon }
    }
    Badge { x: card.width - width - 8; y: 18; text: card.record.waits ? "!" : ""; size: Theme.size.text }
    Caption {
        x: 12
        y: 230
        width: 180
        height: 32
        text: card.title
        size: Theme.size.title
        color: card.record.metal === "none" ? card.colors.quiet : card.colors.light
    }
    ProgressBar {
        visible: !card.record.complete
        x: 18
        y: 268
        width: 118
        height: 16
        progress: card.record.share
        kind: ProgressBar.Value
    }
    Caption {
        visible: !card.record.complete
        x: 142
        y: 264
        width: 48
        height: 24
        text: card.record.percentText
        size: Theme.size.small
        family: Theme.font.text
        color: card.colors.soft
    }
    Row {
        visible: card.record.complete
        anchors.horizontalCenter: parent.horizontalCenter
        y: 263
        spacing: 6

        Tick { width: 24; height: 24 }
        Caption {
            id: unlocked
            anchors.verticalCenter: parent.verticalCenter
            text: Tr.text("achievements.unlocked")
            size: Theme.size.text
            family: Theme.font.text
            color: card.colors.done
        }
    }
    Plate {
        look: card.record.waits ? "primary" : "secondary"
        pressed: card.pressed
        x: 18
        y: 298
        width: 168
        height: 52

        Caption {
            anchors { fill: parent; margins: 8; bottomMargin: 12 }
            text: Theme.buttonText(card.deed)
            size: card.record.waits ? 25 : 21
            color: card.colors.light
        }
    }
    Connections {
        target: Achievements

        function onRewardsCollected(id) {
            if (id !== card.record.id)
                return;
            medal.shine();
            flash.restart();
            bell.play();
        }
    }
    SequentialAnimation {
        id: flash
        OpacityAnimator { target: halo; from: 0; to: 0.9; duration: 200 }
        OpacityAnimator { target: halo; to: 0; duration: 900 }
    }
    SkinableAudioInjector { id: bell; address: "achievements/bell" }
}
