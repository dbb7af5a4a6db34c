import Casino.OfferChain
import Casino.Ui

/// What a paid step has brought.
ChainPrize {
    id: scene

    needs: ["rewards"]
    title: Tr.text(parameter.finished ? "offer-chain.finished" : "offer-chain.bought")
    line: parameter.line ?? ""
    onClosing: prizes.sendHome()

    RewardSpawner { id: prizes; rewards: scene.parameter.rewards; longAmount: true; best: 0 }
}
