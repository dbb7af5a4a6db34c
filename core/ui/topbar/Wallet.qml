import QtQuick
import Casino.Ui

/// The player's chips. They count to every new balance, and a tap leads to more.
PlayerBalance {
    property alias held: counter.held

    name: Tr.text("topbar.chips")
    amount: counter.text
    keeps: ["chips"]
    onClicked: PlayerLinks.buyChips()

    ChipCounter {
        id: counter
        target: UserData
        property: "walletChips"
        duration: Theme.motion.count
        onGained: shower.play()
    }
    ParticleFlight {
        id: shower
        x: -60
        width: 180
        height: 110
        mode: ParticleFlight.Fountain
        points: [Qt.point(80, 24)]
        reach: Qt.size(200, 50)
        pictures: ["icons/star"]
        size: 24
        spawnCount: 8
        shortest: 500
        longest: 800
        easing.type: Easing.OutCubic
        scales: [0.5, 1.5, 0.6]
        opacities: [1, 1.5, 0]
        turns: [0, 200]
    }
}
