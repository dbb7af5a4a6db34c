import QtQuick
import Casino.Shop
import Casino.Ui

/// Takes a coupon's code, and shows what it gave.
PopupScene {
    id: scene

    property bool redeemed: false

    picture: "shop/coupon"
    panelWidth: redeemed ? 720 : 560
    light: redeemed ? 0.9 : 0.33
    ornaments: Confetti { visible: scene.redeemed; anchors.centerIn: parent; width: scene.width; height: scene.height }
    buttons: DefaultButton {
        id: button

        visible: !scene.redeemed
        height: visible ? Theme.measure.big : 0
        kind: DefaultButton.Primary
        text: Tr.text("coupon.redeem")
        follows: Shop.redeeming
        onClicked: Shop.redeem(code.text)
    }

    Connections {
        target: Shop

        function onCouponRefused(textKey: string) {
            code.error = Tr.text(textKey);
            errorTime.restart();
        }
        function onCouponRedeemed(rewards: var) {
            goods.rewards = rewards;
            scene.redeemed = true;
        }
    }
    Timer { id: errorTime; interval: 5000; onTriggered: code.error = "" }
    Timer { running: scene.redeemed; interval: goods.step * goods.rewards.length + 3000; onTriggered: scene.closeScene() }
    Headline {
        visible: !scene.redeemed
        width: parent.width
        text: Tr.text("coupon.title")
        font.pixelSize: Theme.size.popup
        horizontalAlignment: Text.AlignHCenter
    }
    FormField {
        id: code

        visible: !scene.redeemed
        width: parent.width
        label: Tr.text("coupon.code")
        hint: Tr.text("coupon.hint")
        text: typeof scene.parameter.coupon === "string" ? scene.parameter.coupon : ""
        inputMethodHints: Qt.ImhNoPredictiveText | Qt.ImhPreferUppercase
        onConfirmed: button.click()
    }
    Item {
        visible: scene.redeemed
        width: parent.width
        height: 76

        Lettering {
            anchors.centerIn: parent
            width: Math.min(implicitWidth, parent.width - 40)
            text: Theme.buttonText(Tr.text("coupon.redeemed"))
            size: Theme.size.screen * 1.2
            arc: 0.1
        }
    }
    LandingGoods {
        id: goods

        visible: scene.redeemed
        anchors.horizontalCenter: parent.horizontalCenter
        room: Qt.size(parent.width, 280)
    }
}
