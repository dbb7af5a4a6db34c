import QtQuick
import Casino.Gallery
import Casino.Ui

RewardScene {
    id: scene

    title: parameter.title ?? Words.say("You won!")
    text: parameter.text ?? Words.say("Dino derby, first place")
    action: Words.say("Collect")
    onCollected: closeScene()

    PrizeCard { anchors.bottom: parent?.bottom; icon: "icons/joker"; amount: "15"; label: Words.say("Jokers") }
    PrizeCard { best: true; icon: "chips/4"; amount: "2,500,000"; label: "Chips" }
    PrizeCard { anchors.bottom: parent?.bottom; icon: "icons/free spins"; amount: "20"; label: Words.say("Free spins") }
}
