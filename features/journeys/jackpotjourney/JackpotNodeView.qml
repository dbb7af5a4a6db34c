pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotJourney
import Casino.Ui

/// A stop of the chart, grey until it can be entered.
TapPlate {
    id: view

    required property jackpotStop stop
    readonly property jackpotNode node: stop.node
    readonly property bool grey: node.locked || node.restricted
    readonly property bool hasStars: node.kind === "game" || node.kind === "video"

    x: stop.place.x - width / 2
    y: stop.place.y - height / 2
    width: 78
    height: 78
    interactable: node.running || node.kind === "treasure"
    Accessible.role: interactable ? Accessible.Button : Accessible.StaticText
    Accessible.name: Tr.text("jackpotjourney.stop_" + (node.kind || "game"), {number: stop.number})
    Accessible.onPressAction: view.click()

    Glow {
        visible: view.node.running && !view.node.tasksFinished
        anchors.centerIn: parent
        width: 150
        height: 150
        color: Theme.color.glowValue
    }
    SkinableImage { address: view.hasStars ? "jackpotjourney/port" : ""; anchors.centerIn: parent; grey: view.grey }
    RemoteImage {
        visible: view.node.kind === "game"
        url: view.node.kind === "game" ? JackpotJourney.pictureOf(view.node.gameSlug) : ""
        anchors.centerIn: parent
        width: 58
        height: 58
        opacity: view.grey ? 0.45 : 1
    }
    SkinableImage {
        visible: view.node.kind !== "game"
        address: (
            {video: "jackpotjourney/common/video", milestone: "jackpotjourney/common/coinstack", treasure: "jackpotjourney/common/truhe"}
        )[view.node.kind]
            ?? ""
        grey: view.grey && view.node.kind !== "treasure"
        anchors.centerIn: parent
        width: view.node.kind === "video" ? 56 : 82
        height: width
    }
    Row {
        visible: view.hasStars && !view.grey
        anchors.horizontalCenter: parent.horizontalCenter
        y: 60
        spacing: -4
        Repeater {
            model: view.node.starsTotal
            SkinableImage {
                required property int index
                address: "jackpotjourney/common/star_1"
                width: 24
                height: 24
                opacity: index < view.node.starsCollected ? 1 : 0.35
            }
        }
    }
    Plate {
        visible: view.node.restricted
        look: "pill value"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 58
        width: 76
        height: 26
        SkinableImage { address: "jackpotjourney/common/star_1"; x: 4; y: 2; width: 22; height: 22 }
        Caption { x: 26; width: 46; height: 26; size: 16; color: Ink.value; text: JackpotJourney.starsCollected + "/" + view.node.starsMin }
    }
    Tick { visible: view.node.finished; x: 50; y: -4; width: 30; height: 30 }
    Badge { text: view.node.starsCollectable > 0 ? "!" : ""; size: Theme.size.small; x: 52; y: -8 }
}
