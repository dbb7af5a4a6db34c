pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// Who has filled a book, in three divisions.
Item {
    id: board

    property string book
    property int shown: 2
    readonly property raceDivision division: CardRacing.races.division(book, shown)
    readonly property bool isKnown: CardRacing.loading.state === Loading.Ready
    readonly property string name: ["bronze", "silver", "gold"][shown]
    readonly property string title: Tr.text("symbols.ranking_division_" + name)
    readonly property var colors: AssetManager.palette("symbols")

    width: 340
    height: 604

    SkinableImage { x: -6; y: -4; address: "symbols/panel race" }
    SkinableImage { x: 112; y: -16; address: "symbols/ranking/crown-" + board.name }
    IconButton { x: 16; y: 76; glyph: "back"; name: Tr.text("symbols.previous_division"); onClicked: board.shown = (board.shown + 2) % 3 }
    IconButton { x: 272; y: 76; glyph: "next"; name: Tr.text("symbols.next_division"); onClicked: board.shown = (board.shown + 1) % 3 }
    Caption {
        x: 74
        y: 82
        width: 192
        height: 38
        text: board.title
        size: 30
        family: Theme.font.display
        color: board.colors[board.name]
    }
    Caption {
        visible: board.isKnown
        x: 70
        y: 120
        width: 200
        height: 24
        text: board.division.betText ? Tr.text("symbols.ranking_betsize_amount", {amount: board.division.betText})
            : Tr.text("symbols.ranking_betsize_not_need")
        size: 16
        family: Theme.font.text
        color: board.colors.soft
    }
    LoadingView {
        x: 16
        y: 156
        width: 308
        height: 294
        loading: CardRacing.loading

        ListView {
            id: list
            anchors.fill: parent
            clip: count > 5
            spacing: 6
            interactive: count > 5
            boundsBehavior: Flickable.StopAtBounds
            model: Math.max(5, board.division.ranking.length)
            delegate: RaceRow {
                required property int index
                record: board.division.ranking[index] ?? CardRacing.races.division("", 0).user
            }
        }
        ScrollMark { list: list; parent: list.parent; x: list.width + 5; color: board.colors.soft }
    }
    Paragraph {
        visible: board.isKnown
        x: 18
        y: 456
        width: 304
        height: 66
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        font.pixelSize: Theme.size.small
        color: board.colors.soft
        text: board.division.betText ? Tr.text("symbols.ranking_desc", {division: board.title, betsize: board.division.betText})
            : Tr.text("symbols.ranking_desc_wihout_betsize", {division: board.title})
    }
    RaceRow { x: 16; y: 526; own: true; record: board.division.hasUser ? board.division.user : CardRacing.races.division("", 0).user }
}
