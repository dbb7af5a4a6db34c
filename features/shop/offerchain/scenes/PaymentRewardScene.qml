import Casino.OfferChain
import Casino.Ui

/// What a paid step has brought.
ChainPrize {
    id: scene

    needs: ["rewards"]
    title: Tr.text("offer-chain.bought")
    onClosing: prizes.sendHome()

    RewardSpawner { id: prizes; rewards: scene.parameter.rewards; longAmount: true; best: 0 }
}
