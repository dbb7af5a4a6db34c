import QtQuick
import Casino.Ui

Item {
    Rectangle { anchors.fill: parent; color: Theme.color.cover }
    Glow { anchors.centerIn: parent; anchors.verticalCenterOffset: -110; width: 1300; height: 900; color: Theme.color.glow; opacity: 0.85 }
    Rays { anchors.centerIn: parent; anchors.verticalCenterOffset: -130; width: 1500; height: 1500 }
    Glow { anchors.horizontalCenter: parent.horizontalCenter; y: -20; width: 820; height: 480; color: Theme.color.glowValue; opacity: 0.8 }
    SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; y: 12; width: 170; height: 170; address: "icons/trophy" }
    Lettering { anchors.horizontalCenter: parent.horizontalCenter; y: 164; size: Theme.size.hero; arc: 0.1; text: "YOU WON!" }
    Plate {
        look: "pill plain"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 294
        width: reason.width + 44
        height: 36
        Label { id: reason; anchors.centerIn: parent; text: "Dino derby, first place" }
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 352
        spacing: 20
        PrizeCard { anchors.bottom: parent.bottom; icon: "icons/joker"; amount: "15"; label: "Jokers" }
        PrizeCard { best: true; icon: "chips/4"; amount: "2,500,000"; label: "Chips" }
        PrizeCard { anchors.bottom: parent.bottom; icon: "icons/free spins"; amount: "20"; label: "Free spins" }
    }
    DefaultButton { anchors.horizontalCenter: parent.horizontalCenter; y: 588; width: 340; hero: true; text: "Collect" }
}
