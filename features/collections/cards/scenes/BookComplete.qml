pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// A whole book is full: it pays, and the player has a place in its race.
RewardScene {
    id: scene

    readonly property cardBook book: Symbols.bookIn(parameter.book)
    readonly property int division: CardRacing.races.divisionOfPlayer(book.slug)
    readonly property string divisionName: ["bronze", "silver", "gold"][division] ?? ""

    needs: ["book"]
    title: Tr.text("symbols.book_complete", {city: book.title})
    picture: "icons/crown"
    action: Tr.text("symbols.collect")
    follows: Symbols.collecting
    onCollected: Symbols.collectBook(book)
    Component.onCompleted: CardRacing.show(book.slug)

    BookCover { width: 150; height: 201; record: scene.book; badges: false; interactable: false; y: -8 }
    PrizeCard { best: true; icon: "rewards/chips"; amount: scene.book.rewardText }
    Card {
        visible: scene.division >= 0
        width: 340
        height: 176
        y: 10

        SkinableImage {
            x: 128
            y: -34
            width: 84
            height: 76
            address: scene.divisionName ? "symbols/ranking/crown-" + scene.divisionName : ""
        }
        Headline {
            x: 16
            y: 46
            width: 308
            horizontalAlignment: Text.AlignHCenter
            text: scene.divisionName ? Tr.text("symbols.ranking_division_" + scene.divisionName) : ""
        }
        RaceRow { x: 16; y: 94; own: true; record: CardRacing.races.division(scene.book.slug, Math.max(0, scene.division)).user }
    }
}
