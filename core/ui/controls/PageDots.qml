pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Where one is among the pages that can be swiped. A tap on a dot goes there.
Row {
    id: dots

    property int count: 0
    property int current: 0

    signal chosen(int page)

    Repeater {
        model: dots.count

        TapPlate {
            id: dot

            required property int index

            width: 28
            height: 28
            holdThreshold: 0
            onTapped: dots.chosen(index)

            Accessible.role: Accessible.PageTab
            Accessible.name: String(index + 1)
            Accessible.selected: index === dots.current
            Accessible.onPressAction: dot.click()

            Glyph {
                name: "dot"
                thickness: 0.46
                anchors.centerIn: parent
                width: dot.index === dots.current ? 14 : 10
                height: width
                color: dot.index === dots.current ? Ink.value : Qt.alpha(Ink.quiet, 0.6)
            }
        }
    }
}
