import QtQuick
import Casino.GameList
import Casino.Ui

/// The jackpot of a game, with the picture of its kind: the amount, and in turn the bet that it needs.
Item {
    id: plate

    required property gameIconInfo info
    property real unit: 1

    readonly property real room: kind.width > 0 ? kind.width + 3 * unit : 0

    implicitWidth: room + amount.implicitWidth
    implicitHeight: amount.implicitHeight

    SkinableImage {
        id: kind
        address: plate.info.platePicture
        width: address ? 22 * plate.unit : 0
        height: width
        x: (plate.width - plate.room - amount.shownWidth) / 2
        y: (plate.height - height) / 2
    }
    Caption {
        id: amount

        readonly property real shownWidth: Math.min(implicitWidth, plate.width - plate.room)

        x: kind.x + plate.room
        width: shownWidth
        text: GameIcons.showsBets && plate.info.bet ? plate.info.bet : plate.info.plate
        color: Theme.inkOn("well")[plate.info.plateInk || "value"]
        size: Math.max(Theme.size.badge, 16 * plate.unit)
    }
}
