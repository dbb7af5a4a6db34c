import QtQuick
import Casino.Racing
import Casino.SlotRace
import Casino.Ui

/// A step of the ladder that the flags have reached. The lowest one is collected first.
Plate {
    id: due

    required property raceLevel level
    property bool isNext: false

    look: isNext ? "row" : "best"
    width: parent?.width ?? 0
    height: 104

    LevelReward { x: 10; y: 8; level: due.level }
    Row {
        x: 98
        y: 12
        spacing: Theme.space.line

        SkinableImage { width: 26; height: 26; address: SlotRace.world + "/flag" }
        Amount { text: due.level.flagsText; font.pixelSize: Theme.size.section }
    }
    Label { visible: due.isNext; x: 98; y: 54; width: parent.width - x - 10; text: Tr.text("slotrace.then"); color: Ink.soft }
    DefaultButton {
        visible: !due.isNext
        x: 98
        y: 46
        width: parent.width - x - 10
        height: 48
        kind: DefaultButton.Primary
        text: Tr.text("slotrace.collect")
        follows: SlotRace.booking
        onClicked: SlotRace.book(due.level.level)
    }
}
