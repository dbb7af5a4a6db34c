import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// A ticket for one draw.
StagePopup {
    id: scene

    readonly property bonusDraw draw: BonusRaffle.draw(parameter.broadcast ?? "")

    needs: ["broadcast"]
    title: Tr.text("dbc_default.ticket")
    text: Tr.text(BonusLook.textKey("ticket_for"), {amount: draw.price}) + " " + Tr.text("dbc_default.draw_on", {date: draw.date})
    stage: `dailybonuscalendar${DailyBonusCalendar.theme.name}/stage`
    hero: "dailybonuscalendar/help/tickets"
    ribbon: draw.day + " " + (draw.monthKey ? Tr.text(draw.monthKey) : "")
    buttons: [
        DefaultButton { text: Tr.text("div.no_button"); onClicked: scene.closeScene() },
        DefaultButton {
            kind: DefaultButton.Primary
            costs: true
            icon: BonusLook.picture("images/currency/currency_icon")
            text: scene.draw.price
            name: Tr.text("dbc_default.buy_ticket", {amount: scene.draw.price})
            follows: BonusRaffle.buying
            onClicked: if (!BonusRaffle.buyTicket(scene.draw.slug)) scene.closeScene()
        }
    ]
    Component.onCompleted: if (!draw.forSale) closeScene()

    Connections {
        target: BonusRaffle.buying
        function onSucceeded() {
            scene.closeScene();
        }
        // It may have counted all the same: the tickets tell.
        function onFailed() {
            scene.closeScene();
        }
    }
    RewardTile {
        visible: scene.draw.prizePicture !== ""
        anchors.horizontalCenter: parent.horizontalCenter
        width: 230
        height: 178
        picture: scene.draw.prizePicture
        text: scene.draw.prizeTitle
    }
}
