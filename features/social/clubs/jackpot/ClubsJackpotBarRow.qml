import QtQuick
import Casino.Clubs
import Casino.Ui

/// The club's pot in the game's bar. A tap leads to it.
TapPlate {
    id: row

    property alias game: sign.game
    property alias jackpotIndex: sign.place

    implicitWidth: sign.width
    implicitHeight: sign.height
    onTapped: Clubs.openFeature("jackpot")

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("clubs.header_text_jackpot")
    Accessible.onPressAction: row.click()

    JackpotSign { id: sign; withMissingBet: true }
}
