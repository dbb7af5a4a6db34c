import QtQuick
import Casino.Shop
import Casino.Ui

/// Announces a sale and leads to its section. It goes when the sale ends.
StagePopup {
    id: scene

    property int openCategory
    property string descriptionKey
    property string goods
    readonly property string factor: Format.number(Number(parameter.multiplier?.value) || 1) + "x"

    needs: ["multiplier"]
    title: Tr.text("happyhour.title")
    text: Tr.text(descriptionKey, {amount: factor})
    stage: "shop/sunset"
    hero: "shop/cocktail"
    Component.onCompleted: if (!saleEnd.running) closeScene()
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("confirmation.to_shop")
        onClicked: {
            scene.closeScene();
            Shop.openShop(scene.openCategory);
        }
    }

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        height: 140
        spacing: Theme.space.edge

        Lettering {
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, 240)
            text: scene.factor
            size: Theme.size.hero * 1.25

            NumberAnimation on scale { from: 0.2; to: 1; duration: 600; easing.type: Easing.OutBack }
        }
        SkinableImage { y: 3; width: 134; height: 134; address: scene.goods }
    }
    TimeLeft {
        anchors.horizontalCenter: parent.horizontalCenter
        text: Tr.text("happyhour.countdown") + " " + saleEnd.text
        size: Theme.size.tile
        urgent: saleEnd.left < 60

        Countdown {
            id: saleEnd

            until: new Date(1000 * (Number(scene.parameter.multiplier?.expire) || 0))
            onEnded: scene.closeScene()
        }
    }
}
