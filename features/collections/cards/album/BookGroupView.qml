pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// Books under one divider.
Item {
    id: group

    required property bookGroup record
    property string first
    readonly property var colors: AssetManager.palette("symbols")

    signal opened(book: string)

    function entryOf(slug: string): Item {
        const books = record.books as Array;
        const place = books.indexOf(slug);
        return place < 0 ? null : entries.itemAt(place);
    }

    width: entries.count * 248
    height: 720
    z: entries.count > 0 && Symbols.shelf.book(record.books[0]).isActive ? 0 : 1 // their light stays behind all others

    Attention { id: attention }
    Repeater {
        model: RecordModel { records: group.record.books }

        SkinableImage {
            id: light

            required property int index
            readonly property cardBook book: Symbols.shelf.book(group.record.books[index] ?? "")

            visible: book.isActive
            x: index * 248 + 124 - 290
            y: 40
            address: !visible ? "" : book.isCompleted ? "symbols/main/symbols-book-completed-glow" : "symbols/main/symbols-book-active-glow"

            RotationAnimator on rotation {
                from: 0
                to: 360
                duration: 90000
                loops: Animation.Infinite
                running: light.visible && attention.paid
            }
        }
    }
    Rectangle { x: 12; y: 115; width: parent.width - 24; height: 2; color: group.colors.line }
    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 98
        width: title.width + 32
        height: 36
        radius: 18
        color: group.colors.divider

        Caption {
            id: title
            anchors.centerIn: parent
            width: Math.min(implicitWidth, group.width - 60)
            text: Tr.text(group.record.title)
            size: 22
            family: Theme.font.display
            color: group.colors.main
        }
    }
    Row {
        Repeater {
            id: entries
            model: RecordModel { records: group.record.books }

            BookEntry {
                id: entry

                required property int index
                readonly property string slug: group.record.books[index] ?? ""

                record: Symbols.shelf.book(slug)
                chosen: slug === group.first
                onClicked: group.opened(slug)
            }
        }
    }
}
