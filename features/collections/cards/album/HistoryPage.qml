pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// All books of earlier days, year by year.
SwitchView {
    id: page

    /// How far a tablet sees beyond a page: the list takes that room.
    property real above: 0
    readonly property var colors: AssetManager.palette("symbols")
    readonly property int columns: 2
    readonly property var rows: Symbols.shelf.historyRows(columns)
    readonly property var years: rows.filter(row => row.books.length === 0).map(row => row.year)

    signal opened(book: string)

    function scrollToBook(slug: string) {
        scrollToRow(Symbols.shelf.historyRowOf(slug, columns), ListView.Center);
    }
    function scrollToRow(row: int, mode: int) {
        if (row < 0)
            return;
        const before = list.contentY;
        list.positionViewAtIndex(row, mode);
        scroll.from = before;
        scroll.to = list.contentY;
        scroll.restart();
    }

    NumberAnimation { id: scroll; target: list; property: "contentY"; duration: 1000; easing.type: Easing.InOutQuad }
    LoadingView {
        x: 24
        y: 92 - 0.47 * page.above
        width: 1232
        height: 612 + 0.87 * page.above
        loading: Symbols.remembering
        rows: false
        overArt: true
        empty { icon: "symbols/scroll"; title: Tr.text("symbols.no_history"); text: Tr.text("symbols.no_history_text") }

        Row {
            id: heads
            spacing: 12

            Repeater {
                model: page.years

                DefaultButton {
                    required property int modelData
                    height: 52
                    text: modelData
                    onClicked: page.scrollToRow(page.rows.findIndex(row => row.year === modelData), ListView.Beginning)
                }
            }
        }
        ListView {
            id: list
            y: 66
            width: parent.width + 13
            height: parent.height - y
            clip: true
            boundsBehavior: Flickable.StopAtBounds
            cacheBuffer: 12000 // all are made while the player looks at the first ones, a few each frame
            model: RecordModel { records: page.rows }
            delegate: Item {
                id: line

                required property historyRow record
                readonly property bool isHead: record.books.length === 0

                width: list.width - 13
                height: isHead ? 54 : 256

                Rectangle { visible: line.isHead; y: 27; width: parent.width; height: 2; color: page.colors.line }
                Plate {
                    visible: line.isHead
                    look: "pill"
                    x: (parent.width - width) / 2
                    y: 9
                    width: 110
                    height: 38

                    Caption { anchors.centerIn: parent; text: line.record.year; size: 22; family: Theme.font.display; color: Ink.main }
                }
                Repeater {
                    model: line.record.books

                    HistoryBook {
                        required property string modelData
                        required property int index

                        x: index * 620
                        record: Symbols.shelf.book(modelData)
                        onClicked: page.opened(modelData)
                    }
                }
            }

            ScrollMark {
                list: list
                // On a tablet of 16:10 two years fill the view exactly, and no row looks in.
                visible: page.above > 70 && page.above < 100 && list.visibleArea.heightRatio < 1
                color: page.colors.soft
            }
        }
    }
}
