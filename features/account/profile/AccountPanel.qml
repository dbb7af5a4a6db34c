import QtQuick
import Casino.Profile
import Casino.Ui

/// Name, id and level in the wardrobe. The level's rewards unfold below them.
Panel {
    id: panel

    property bool showDetails: false

    width: 304
    height: 176 + (showDetails ? Math.min(420, cards.height + Theme.space.row) : 0)

    Behavior on height {
        NumberAnimation { duration: 500; easing.type: Easing.OutCubic }
    }
    TapPlate { anchors.fill: parent; interactable: false; solid: true } // over the tiles
    NameLabel {
        x: Theme.space.inner
        y: 10
        width: panel.width - 2 * x
        text: UserData.userName
        font.family: Theme.font.display
        font.pixelSize: Theme.size.amount
    }
    UserIdButton { x: Theme.space.tile; y: 56; width: panel.width - 2 * x; prefix: "USER-ID: " }
    Headline {
        x: Theme.space.inner
        y: 110
        text: Tr.text("profile.level", {level: Format.toChipString(UserData.level)})
        color: Ink.value
    }
    ProgressBar { x: Theme.space.inner; y: 144; width: arrow.x - 2 * x; progress: UserData.levelProgress }
    IconButton {
        id: arrow
        x: panel.width - width - Theme.space.tile
        y: 112
        name: Tr.text("profile.level_rewards")
        onClicked: panel.showDetails || rewards.count > 0 ? panel.showDetails = !panel.showDetails : wobble.restart()

        Glyph {
            name: "next"
            color: Ink.main
            anchors.centerIn: parent
            width: 22
            height: 22
            rotation: panel.showDetails ? -90 : 90

            Behavior on rotation {
                NumberAnimation { duration: Theme.motion.screen }
            }
        }
        NumberAnimation on rotation { id: wobble; running: false; from: 14; to: 0; duration: 500; easing.type: Easing.OutElastic }
    }
    Flickable {
        visible: height > 0
        x: Theme.space.row
        y: 176
        width: panel.width - 2 * x
        height: panel.height - y - Theme.space.row
        contentHeight: cards.height
        clip: true
        boundsBehavior: Flickable.StopAtBounds

        Column {
            id: cards
            spacing: Theme.space.line

            Repeater {
                model: RecordModel { id: rewards; records: Profile.levelRewards }
                delegate: LevelReward { }
            }
        }
    }
}
