import Casino.OfferChain
import Casino.Ui

/// The chain's bar is full.
ChainPrize {
    id: scene

    needs: ["reward"]
    title: Tr.text("offer-chain.bar_full")
    onClosing: prize.sendHome()

    RewardSpawner { id: prize; rewards: scene.parameter.reward; longAmount: true; best: 0 }
}
