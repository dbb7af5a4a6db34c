import QtQuick
import Casino.PersonalJackpot
import Casino.Ui

/// The player's jackpot among the events and in the bar: how large it is, and how many numbers there are.
TeaserTile {
    tone: TeaserTile.Sea
    title: Tr.text("personaljackpot.title")
    line: PersonalJackpot.complete ? Tr.text("personaljackpot.ready")
        : Tr.text("personaljackpot.numbers_of", {amount: PersonalJackpot.numbersCollected.length, total: PersonalJackpot.numbersTotal})
    brief: PersonalJackpot.complete ? Tr.text("personaljackpot.draw") : title
    claimable: PersonalJackpot.complete
    picture: "personaljackpot/icon"
    amount: PersonalJackpot.jackpotSizeText
    progress: PersonalJackpot.numbersTotal > 0 ? PersonalJackpot.numbersCollected.length / PersonalJackpot.numbersTotal : 0
    progressLabel: `${PersonalJackpot.numbersCollected.length}/${PersonalJackpot.numbersTotal}`
    onClicked: if (!locked) PersonalJackpot.openNumbers()
}
