import Casino.PaymentBox
import Casino.Ui

StagePopup {
    id: scene

    readonly property boxData box: PaymentBox.data.activeBox

    title: Tr.text("paymentbox.title")
    text: Tr.text("paymentbox.shop_info")
    stage: "stages/sea"
    hero: "paymentbox/box " + box.look
    ribbon: PaymentBox.data.hasActiveBox ? box.progress + "%" : ""
    rewards: box.rewards
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("paymentbox.see_boxes")
        onClicked: {
            scene.closeScene();
            PaymentBox.openMainScene();
        }
    }
}
