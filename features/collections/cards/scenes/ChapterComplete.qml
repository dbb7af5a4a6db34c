pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// A chapter is full, and pays.
RewardScene {
    id: scene

    readonly property cardChapter chapter: Symbols.chapterIn(parameter.chapter)

    needs: ["chapter"]
    title: Tr.text("symbols.chapter_complete")
    text: chapter.title
    picture: "icons/trophy"
    action: Tr.text("symbols.collect")
    follows: Symbols.collecting
    onCollected: Symbols.collectChapter(chapter)

    ChapterCard { record: scene.chapter; index: 0; badges: false; revealed: true; interactable: false; y: -12 }
    PrizeCard { best: true; icon: "rewards/chips"; amount: scene.chapter.rewardText }
}
