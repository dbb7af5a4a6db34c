import QtQuick
import Casino.Achievements
import Casino.Ui

/// A category on its pedestal: what the player has of its points and stages.
TapPlate {
    id: tile

    required property achievementCategory record
    readonly property string title: record.gameName || Tr.named(record.nameKey, record.word)

    signal chosen

    look: "card"
    width: 272
    height: 120
    onTapped: chosen()

    Accessible.role: interactable ? Accessible.Button : Accessible.StaticText
    Accessible.name: title
    Accessible.description: record.stagesText
    Accessible.onPressAction: tile.click()

    SkinableImage { x: 2; y: -22; address: "achievements/pedestal" }
    AchievementSideIcon { x: 26; y: 10; width: 76; height: 76; game: tile.record.gameSlug; icon: tile.record.icon }
    Headline {
        x: 124
        y: 3
        width: tile.width - x - 12
        height: 46
        text: tile.title
        fontSizeMode: Text.Fit
        wrapMode: Text.WordWrap // a long word shrinks in one piece
        minimumPixelSize: Theme.size.least
        verticalAlignment: Text.AlignVCenter
    }
    SkinableImage { x: 123; y: 51; width: 22; height: 22; address: "achievements/point" }
    Caption {
        x: 151
        y: 50
        width: Math.min(implicitWidth, 112)
        height: 24
        text: tile.record.pointsText
        size: 19
        color: Ink.value
    }
    SkinableImage { x: 123; y: 82; width: 22; height: 22; address: "achievements/stage" }
    Caption {
        x: 151
        y: 81
        width: Math.min(implicitWidth, 112)
        height: 24
        text: tile.record.stagesText
        size: 17
        family: Theme.font.text
        color: Ink.soft
    }
    Badge { x: tile.width - width * 0.7; y: -8; text: tile.record.hasUpdates ? "!" : ""; size: Theme.size.small }
}
