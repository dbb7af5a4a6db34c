import QtQuick
import Casino.Highroller
import Casino.Ui

/// The player has just reached the status. Its one way out is a fresh start, with the lounge.
RewardScene {
    kept: true // nothing else opens any more
    title: Tr.text("highroller.became_title")
    text: Tr.text("highroller.became_text")
    picture: "highroller/crest"
    action: Tr.text("highroller.became_action")
    onCollected: Highroller.reloadApp()

    PrizeCard { y: 20; icon: "highroller/games"; label: Tr.text("highroller.perk_games") }
    PrizeCard { best: true; icon: "highroller/gift"; label: Tr.text("highroller.perk_gift") }
    PrizeCard { y: 20; icon: "highroller/duel"; label: Tr.text("highroller.perk_duel") }
}
