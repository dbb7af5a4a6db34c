import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// Buys the next level of an upgrade, or leads to what is missing for it.
StagePopup {
    id: scene

    property bonusUpgrade upgrade: BonusFactory.upgrade(parameter.type ?? "")

    needs: ["type"]
    title: Tr.text(upgrade.title, upgrade.values)
    text: Tr.text(upgrade.desc, upgrade.values)
    stage: `dailybonuscalendar${DailyBonusCalendar.theme.name}/stage`
    hero: upgrade.icon
    ribbon: upgrade.levelText
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        costs: scene.upgrade.buyable
        icon: scene.upgrade.buyable ? scene.upgrade.priceIcon : ""
        text: scene.upgrade.buyable ? scene.upgrade.price : Tr.text(scene.upgrade.obtainable ? "dbc_default.get_more" : "div.got_it")
        disabled: scene.upgrade.offer === ""
        follows: BonusFactory.buying
        onClicked: {
            const newest = BonusFactory.upgrade(scene.upgrade.name);
            if (newest.buyable && !scene.upgrade.buyable)
                scene.upgrade = newest; // the player has got enough meanwhile: the price shows before it is paid
            else if (!BonusFactory.buyTalent(scene.upgrade.name, scene.upgrade.buyable))
                scene.closeScene();
        }
    }
    Component.onCompleted: if (upgrade.name === "") closeScene()

    Connections {
        target: BonusFactory.buying
        function onSucceeded() {
            scene.closeScene();
        }
        // Its level and price may have changed.
        function onFailed() {
            scene.closeScene();
        }
    }
    Label {
        visible: scene.upgrade.speedUp !== ""
        width: parent.width
        text: Tr.text("dbc_default.an_hour", {amount: scene.upgrade.speedUp})
        color: Ink.value
        font.pixelSize: Theme.size.section
        horizontalAlignment: Text.AlignHCenter
    }
    Well {
        visible: scene.upgrade.offer !== ""
        width: parent.width
        height: 64

        Label {
            anchors.fill: parent
            anchors.margins: 12
            text: scene.upgrade.offer ? Tr.text(scene.upgrade.offer, {amount: scene.upgrade.price, priceAmount: scene.upgrade.price}) : ""
            color: scene.upgrade.buyable ? Ink.done : Ink.danger
            font.pixelSize: Theme.size.section
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
    }
}
