pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The chapter that the player has chosen, with what there is to find.
Card {
    id: card

    required property chapterData chapter
    property url landmark
    readonly property string kind: chapter.kind
    readonly property bool needsPass: chapter.plusChapter && chapter.closed && !chapter.pending
    readonly property bool needsMap: kind === "vault"
        && JourneyWorlds.treasureMapData.collectedPieces < JourneyWorlds.treasureMapData.totalPieces
    /// As the lobby the journey is there before its tasks count.
    readonly property bool early: UserData.level < JourneyWorlds.unlockLevel

    signal playWanted

    function words(): string {
        if (needsPass)
            return "journey-worlds.chapter_get_plus";
        if (chapter.complete)
            return "journey-worlds.view";
        return !chapter.inactive && JourneyWorlds.journeyStarted ? "journey-worlds.continue" : "journey-worlds.chapter_play";
    }

    objectName: chapter.plusChapter ? "plus-node-card" : "chapter-card"
    width: 324
    height: 460
    onChapterChanged: bump.restart()

    SequentialAnimation {
        id: bump
        ScaleAnimator { target: card; to: 1.03; duration: 80 }
        ScaleAnimator { target: card; to: 1; duration: 160; easing.type: Easing.OutBack }
    }
    SkinableImage {
        x: 12
        y: 12
        address: "journeyworlds/overview/tile-display-bg" + ({plus: "-plus", vault: "-treasure-room"}[card.kind] ?? "")

        Image {
            source: card.landmark
            width: 128
            height: 128
            x: 86
            y: -6
            fillMode: Image.PreserveAspectFit
            verticalAlignment: Image.AlignBottom
        }
    }
    Badge { text: card.kind === "plus" ? Tr.text("journey-worlds.plus") : ""; kind: Badge.Rank; size: Theme.size.text; x: 20; y: -8 }
    Badge { text: card.kind === "vault" ? Tr.text("journey-worlds.treasure") : ""; kind: Badge.Best; size: Theme.size.text; x: 20; y: -8 }
    Badge { text: card.chapter.hasCollectables ? "!" : ""; size: Theme.size.tile; x: card.width - width * 0.8; y: -8 }
    Headline {
        x: 16
        y: 142
        width: card.width - 32
        font.pixelSize: 33
        wrapMode: Text.NoWrap
        horizontalAlignment: Text.AlignHCenter
        text: Tr.text(
            card.kind === "vault" ? "journey-worlds.chapter_vault" : "journey-worlds.chapter_number",
            {number: card.chapter.index}
        )
    }
    Grid {
        x: 16
        y: 194
        columns: 2
        spacing: 10

        ChapterCardTrait {
            picture: "journeyworlds/general/star-full"
            label: Tr.text("journey-worlds.stars")
            collected: card.chapter.starAmountCollected
            total: card.chapter.starAmountTotal
            isValue: true
        }
        ChapterCardTrait {
            picture: "journeyworlds/flag"
            label: Tr.text("journey-worlds.stops")
            collected: card.chapter.nodeAmountUnlock
            total: card.chapter.nodeAmountTotal
        }
        ChapterCardTrait {
            picture: "common/chest"
            label: Tr.text("journey-worlds.rewards")
            collected: card.chapter.rewardAmountCollected
            total: card.chapter.rewardAmountTotal
        }
        ChapterCardTrait {
            picture: "journeyworlds/compass icon"
            label: Tr.text("journey-worlds.secrets")
            collected: card.chapter.secretAmountCollected
            total: card.chapter.secretAmountTotal
        }
    }
    Paragraph {
        visible: text !== ""
        x: 20
        y: 360
        width: card.width - 40
        font.pixelSize: Theme.size.small
        horizontalAlignment: Text.AlignHCenter
        text: card.early ? Tr.text("teaser.opens_at", {level: JourneyWorlds.unlockLevel})
            : card.needsPass ? Tr.text("journey-worlds.chapter_unlock")
            : card.chapter.closed ? Tr.text(card.needsMap ? "journey-worlds.chapter_needs_map" : "journey-worlds.chapter_locked_until")
            : ""
    }
    DefaultButton {
        objectName: "chapter button"
        visible: !card.early && (card.needsPass || !card.chapter.closed)
        kind: DefaultButton.Primary
        x: 16
        y: card.needsPass ? 394 : 370
        width: card.width - 32
        height: card.needsPass ? 56 : 74
        text: Tr.text(card.words())
        onClicked: card.playWanted()
    }
}
