import QtQuick
import Casino.Racing
import Casino.Ui

/// What a step of the ladder gives, on a small tile.
Plate {
    id: tile

    required property raceLevel level
    readonly property var reward: RewardHelper.of(level.reward)[0]

    look: "card"
    width: 78
    height: 88

    Accessible.role: Accessible.StaticText
    Accessible.name: reward?.plainPhrase ?? ""

    RewardPicture { x: (tile.width - width) / 2; y: 2; width: tile.height * 0.68; height: width; reward: tile.reward }
    Amount {
        x: 4
        y: tile.height * 0.64
        width: tile.width - 8
        text: tile.reward?.amountPlain || (tile.reward?.name ?? "")
        font.pixelSize: Math.round(tile.height * 0.22)
        horizontalAlignment: Text.AlignHCenter
    }
}
