import QtQuick
import Casino.Clubs
import Casino.Ui

/// The club's pot has been cracked, by the player or by another member, and everybody gets a share.
RewardScene {
    id: scene

    property string winner
    readonly property bool isMine: winner === Clubs.userId

    title: Tr.text(isMine ? "clubs.jackpot_win_grand_title" : "clubs.jackpot_win_title")
    text: Tr.text(isMine ? "clubs.jackpot_win_text" : "clubs.jackpot_win_by", {username: person.name || Tr.text("clubs.someone")})
    picture: "clubs/jackpot/pot small"
    action: Tr.text("clubs.collect")
    follows: ClubJackpots.collecting
    onCollected: ClubJackpots.collect()
    Component.onCompleted: winner = ClubJackpots.winner // it is gone once it is collected

    PrizeCard { best: true; icon: "rewards/chips"; amount: counter.text; label: Tr.text("div.chips", {count: counter.text}) }
    NumberTicker { id: counter; duration: 2000; Component.onCompleted: ClubJackpots.countWin(counter) }
    KnownPlayer { id: person; userId: scene.winner }
}
