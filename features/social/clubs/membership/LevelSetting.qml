import QtQuick
import Casino.Ui

/// A level with a button on each side. Held down, they run faster and faster.
Row {
    id: setting

    property int level: 1

    signal wanted(int level)

    spacing: 10

    StepButton { width: 56; height: 52; glyph: "minus"; name: Tr.text("clubs.lower_level"); onStepped: setting.wanted(setting.level - 1) }
    Well {
        width: 84
        height: 52

        Amount { anchors.centerIn: parent; width: parent.width - 12; text: setting.level; horizontalAlignment: Text.AlignHCenter }
    }
    StepButton { width: 56; height: 52; glyph: "plus"; name: Tr.text("clubs.higher_level"); onStepped: setting.wanted(setting.level + 1) }
}
