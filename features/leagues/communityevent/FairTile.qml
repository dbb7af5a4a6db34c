import Casino.CommunityEvent
import Casino.Ui

/// The running goal among the events, and what the player's share earns already.
TeaserTile {
    id: tile

    readonly property var reached: RewardHelper.of(CommunityEvent.expected)[0]

    tone: TeaserTile.Forest
    title: Tr.text("communityevent.title")
    brief: Tr.text("communityevent.goal_number", {amount: CommunityEvent.goal})
    line: reached ? brief + ": " + words.text : brief
    amount: reached && words.told.key === "chips" ? `${brief}: ${words.told.amountPlain}` : brief
    picture: "communityevent/icon"
    claimable: CommunityEvent.prize.milestone > 0
    onClicked: if (!locked) CommunityEvent.showMainView()

    RewardWords { id: words; reward: tile.reached }
}
