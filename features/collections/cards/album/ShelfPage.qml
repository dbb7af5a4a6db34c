pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// All books that can be filled, and those of this year, under their dividers.
SwitchView {
    id: page

    /// How far the shelf reaches to both sides of the page.
    property real edge: 0
    readonly property string first: Symbols.shelf.open[0] ?? ""

    signal opened(book: string)

    function scrollToBook(slug: string) {
        for (let i = 0; i < groups.count; ++i) {
            const entry = (groups.itemAt(i) as BookGroupView).entryOf(slug);
            if (entry)
                scroll.scrollToChild(entry, ScrollTo.MiddleRight);
        }
    }

    ScrollTo { id: scroll; view: shelf; duration: 1000; easing: Easing.InOutQuad }
    Flickable {
        id: shelf
        x: -page.edge
        width: page.width + 2 * page.edge
        height: page.height
        contentWidth: Math.max(width, row.width + 40)
        flickableDirection: Flickable.HorizontalFlick
        boundsBehavior: Flickable.StopAtBounds

        Row {
            id: row
            x: Math.max(20, (shelf.width - width) / 2)

            Repeater {
                id: groups
                model: RecordModel { records: Symbols.shelf.groups; key: "title" }

                BookGroupView { first: page.first; onOpened: slug => page.opened(slug) }
            }
        }
    }
}
