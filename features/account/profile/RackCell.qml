pragma ComponentBehavior: Bound

import QtQuick
import Casino.Profile
import Casino.Ui

/// A cosmetic or a picture to choose, or the choice of none.
TapPlate {
    id: cell

    required property rackItem record
    /// Whose drawings it has: "room" or "boutique".
    property string world
    /// The key of what it says while it is chosen.
    property string chosenText

    readonly property bool isNone: record.key === ""
    readonly property bool isPicture: record.kind === "picture"
    readonly property bool chosen: record.chosen
    readonly property string standing: isNone ? Tr.text("profile.no_" + record.kind)
        : !record.owned ? Tr.text("profile.for_sale")
        : Tr.text(!chosen ? "profile.mine" : isPicture ? "profile.chosen" : chosenText)

    holdThreshold: 0
    onChosenChanged: if (chosen) flash.restart()

    Accessible.role: Accessible.RadioButton
    Accessible.name: isNone ? standing : Tr.text("profile.cell", {
        kind: Tr.text(isPicture ? "rewards.avatar" : "profile.one_" + record.kind),
        number: record.number,
        state: record.price ? Tr.text("profile.price", {amount: record.price}) : standing
    })
    Accessible.checked: chosen
    Accessible.onPressAction: cell.click()

    SkinableImage {
        anchors.centerIn: parent
        width: cell.width * 162 / 138
        height: cell.height * 167 / 143
        address: `profile/${cell.world} cell ${cell.isNone ? "none" : cell.record.owned ? "mine" : "sale"}${cell.chosen ? " chosen" : ""}`
    }
    CosmeticPicture {
        x: (cell.width - width) / 2
        y: 9
        width: cell.height - 49
        height: width
        slug: cell.isPicture ? "" : cell.record.key
        kind: cell.record.kind
    }
    Repeater {
        model: cell.isPicture ? 1 : 0

        Avatar {
            x: (cell.width - width) / 2
            y: 12
            width: cell.height - 49
            player: ({avatarUrl: cell.record.picture})
        }
    }
    Caption {
        visible: cell.record.price === ""
        anchors.horizontalCenter: parent.horizontalCenter
        y: cell.height - height - 10
        width: Math.min(implicitWidth, cell.width - 12)
        text: visible ? cell.standing : ""
        color: Theme.inkOn("tile violet").main
        size: 17
    }
    JokerPlate {
        visible: text !== ""
        anchors.horizontalCenter: parent.horizontalCenter
        y: cell.height - height - 8
        text: cell.record.price
    }
    Glow {
        id: light
        visible: flash.running
        anchors.centerIn: parent
        width: 220
        height: 220
        color: Theme.inkOn("tile violet").main
    }
    Tick {
        id: tick
        visible: cell.chosen
        x: cell.width - 27
        y: -8
        width: 34
        height: 34
    }
    ParallelAnimation {
        id: flash
        NumberAnimation { target: light; property: "opacity"; from: 1; to: 0; duration: 500 }
        NumberAnimation { target: light; property: "scale"; from: 1.2; to: 0.4; duration: 500 }
        NumberAnimation { target: tick; property: "scale"; from: 0; to: 1; duration: Theme.motion.popupIn; easing.type: Easing.OutBack }
    }
}
