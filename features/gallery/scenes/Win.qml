import QtQuick
import Casino.Ui

RewardScene {
    id: scene

    title: parameter.title ?? "You won!"
    text: parameter.text ?? "Dino derby, first place"
    action: "Collect"
    onCollected: closeScene()

    PrizeCard { anchors.bottom: parent?.bottom; icon: "icons/joker"; amount: "15"; label: "Jokers" }
    PrizeCard { best: true; icon: "chips/4"; amount: "2,500,000"; label: "Chips" }
    PrizeCard { anchors.bottom: parent?.bottom; icon: "icons/free spins"; amount: "20"; label: "Free spins" }
}
