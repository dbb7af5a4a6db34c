import QtQuick
import Casino.Shop
import Casino.Ui

/// How far the month's purchases have come. A tap opens it, and it tells what is missing to the next reward.
TapPlate {
    id: panel

    property real restHeight
    property bool open: false
    property real openness: open && visible ? 1 : 0
    readonly property paymentProgress bar: Shop.paymentBar

    look: "row"
    visible: bar.enabled
    height: restHeight + 92 * openness
    animate: false
    holdThreshold: 0
    onTapped: if (!opening.running) open = !open
    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("paymentbar.title")
    Accessible.onPressAction: panel.click()

    Behavior on openness {
        NumberAnimation { id: opening; duration: Theme.motion.screen; easing.type: Easing.OutCubic }
    }
    Connections {
        target: Shop

        function onReloading() {
            panel.open = false;
        }
    }
    Countdown { id: period; until: panel.bar.end }
    Paragraph {
        id: title

        visible: !waiting.visible
        x: Theme.space.inner
        y: track.y
        width: Math.min(216, panel.width / 4)
        height: track.height
        text: panel.bar.complete ? Tr.text("paymentbar.bar_completed")
            : period.running ? Tr.text("paymentbar.bar_bonus_title_time", {time: Format.readable(period.left, 2)})
            : Tr.text("paymentbar.title")
        color: panel.bar.complete ? Ink.done : Ink.main
        font.pixelSize: Theme.size.small
        fontSizeMode: Text.Fit
        lineHeight: 1
        verticalAlignment: Text.AlignVCenter
    }
    // For rewards that couldn't be collected when their popup closed.
    DefaultButton {
        id: waiting

        visible: panel.bar.hasRewards && !Shop.collectingBonus.busy
        anchors.centerIn: title
        width: title.width
        height: Theme.measure.small
        kind: DefaultButton.Done
        text: Tr.text("paymentbar.get_bonus")
        onClicked: Shop.showBonus()
    }
    Headline {
        visible: panel.open && !panel.bar.complete
        opacity: panel.openness
        x: Theme.space.inner
        y: Theme.space.tile
        width: panel.width - 2 * x - 40
        text: visible ? Tr.text("paymentbar.next_reward", {amount: panel.bar.missing, rewardAmount: Shop.describe(panel.bar.next)}) : ""
        font.pixelSize: Theme.size.section
    }
    PaymentTrack {
        id: track

        x: title.x + title.width + Theme.space.tile
        y: panel.height - height - (panel.bar.complete ? 24 : 4) * panel.openness
        width: panel.width - x - 36
        bar: panel.bar
        largeness: panel.openness
    }
    Glyph {
        x: panel.width - 36
        y: 19
        width: 22
        height: 22
        name: "up"
        rotation: 180 * panel.openness
        color: Ink.soft
        thickness: 0.2
    }
}
