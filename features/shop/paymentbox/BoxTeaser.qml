import QtQuick
import Casino.PaymentBox
import Casino.Ui

/// The tile fills with the box, and in the bar it beats once the box is full.
TeaserTile {
    id: tile

    readonly property paymentBoxData boxes: PaymentBox.data
    readonly property boxData box: boxes.activeBox

    tone: TeaserTile.Sea
    title: Tr.text("paymentbox.title")
    line: Tr.text(box.collectable ? "paymentbox.ready" : "paymentbox.teaser")
    brief: box.collectable ? Tr.text("paymentbox.open") : title
    claimable: box.collectable
    picture: "paymentbox/box " + box.look
    progress: boxes.hasActiveBox ? (box.collectable ? 1 : box.progress / 100) : -1
    progressLabel: (box.collectable ? 100 : box.progress) + "%"
    onClicked: if (!locked) PaymentBox.openMainScene()

    Attention { id: attention }
    SequentialAnimation on scale {
        running: tile.box.collectable && tile.teaser.type === TeaserType.Bar && attention.paid
        loops: Animation.Infinite
        alwaysRunToEnd: true

        PauseAnimation { duration: 1000 }
        NumberAnimation { from: 1; to: 1.06; duration: 650; easing.type: Easing.OutBack }
        NumberAnimation { to: 1; duration: 200 }
    }
}
