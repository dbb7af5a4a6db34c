pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Letters, or numbers and signs, in keys that a thumb hits.
Item {
    id: keyboard

    readonly property list<string> letters: "ABCDEFGHIJKLMNOPQRSTUVWXYZ".split("")
    readonly property list<string> numbers: "1234567890&'-.!:".split("")
    property bool showsNumbers: false

    signal typed(string text)
    signal erased
    signal recommended

    readonly property real gap: Theme.space.row
    readonly property real cell: (width - 5 * gap) / 6
    readonly property real row: (height - 5 * gap) / 6

    implicitWidth: 424
    implicitHeight: 424

    Grid {
        columns: 6
        spacing: keyboard.gap

        Repeater {
            model: keyboard.showsNumbers ? keyboard.numbers : keyboard.letters

            SearchKey {
                required property string modelData
                text: modelData
                width: keyboard.cell
                height: keyboard.row
                onClicked: keyboard.typed(modelData)
            }
        }
    }
    SearchKey {
        text: Tr.text("search.space")
        x: 2 * (keyboard.cell + keyboard.gap)
        y: 4 * (keyboard.row + keyboard.gap)
        width: 3 * keyboard.cell + 2 * keyboard.gap
        height: keyboard.row
        onClicked: keyboard.typed(" ")
    }
    StepButton {
        look: "card"
        glyph: "back"
        name: Tr.text("search.erase")
        x: 5 * (keyboard.cell + keyboard.gap)
        y: 4 * (keyboard.row + keyboard.gap)
        width: keyboard.cell
        height: keyboard.row
        onStepped: keyboard.erased()
    }
    SearchKey {
        text: keyboard.showsNumbers ? "ABC" : "123"
        y: 5 * (keyboard.row + keyboard.gap)
        width: 2 * keyboard.cell + keyboard.gap
        height: keyboard.row
        onClicked: keyboard.showsNumbers = !keyboard.showsNumbers
    }
    DefaultButton {
        id: recommend
        text: Tr.text("search.recommended")
        icon: "icons/star"
        x: 2 * (keyboard.cell + keyboard.gap)
        y: 5 * (keyboard.row + keyboard.gap)
        width: 4 * keyboard.cell + 3 * keyboard.gap
        height: keyboard.row
        onClicked: keyboard.recommended()
    }
}
