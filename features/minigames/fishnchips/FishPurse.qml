import QtQuick
import Casino.FishNChips
import Casino.Ui

/// The player's fish, and in green those of this round.
Plate {
    id: purse

    /// Below 0 it isn't told.
    property int roundTotal: -1

    look: "pill"
    width: amounts.width + 32
    height: 48

    Accessible.role: Accessible.StaticText
    Accessible.name: roundTotal < 0 ? Tr.text("fishnchips.balance", {fish: FishNChips.fishTotal})
        : Tr.text("fishnchips.total", {total: FishNChips.fishTotal, round: roundTotal})

    Row {
        id: amounts
        x: 12
        height: purse.height
        spacing: Theme.space.row

        SkinableImage { y: 4; width: 40; height: 40; address: "fishnchips/images/fishes/fish-3" }
        Amount { height: purse.height; text: FishNChips.fishTotal; color: Ink.main; verticalAlignment: Text.AlignVCenter }
        Amount {
            visible: purse.roundTotal >= 0
            height: purse.height
            text: `(${purse.roundTotal})`
            color: Ink.done
            verticalAlignment: Text.AlignVCenter
        }
    }
}
