import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// Beside a game: the currency that is earned there, and what the factory has made meanwhile.
GameTeaserPanel {
    id: panel

    width: 300
    backdrop: `dailybonuscalendar${DailyBonusCalendar.theme.name}/panel`
    opensHelp: true
    onHelpWanted: DailyBonusCalendar.showHelpLayer()

    Headline {
        width: parent.width - panel.buttonsWidth
        height: Theme.measure.small
        text: Tr.text(BonusLook.textKey("title"))
        verticalAlignment: Text.AlignVCenter
    }
    SkinableImage {
        id: currency
        anchors.horizontalCenter: parent.horizontalCenter
        y: 66
        width: 190
        height: 190
        address: BonusLook.picture("images/currency/currency_icon")

        CurrencyHop { target: currency }
    }
    CurrencyTag {
        id: amount
        anchors.horizontalCenter: parent.horizontalCenter
        y: 262
        size: Theme.size.amount
        text: DailyBonusCalendar.currency
    }
    ProgressBar { x: 12; y: 326; width: parent.width - 24; height: 20; progress: DailyBonusCalendar.levelProgress }
    Plate {
        look: "pill plain"
        y: 366
        width: parent.width
        height: 72

        SkinableImage { x: 12; y: 2; width: 66; height: 66; address: "dailybonuscalendar/factory" }
        Headline {
            x: 90
            width: parent.width - x - 50
            height: parent.height
            verticalAlignment: Text.AlignVCenter
            text: BonusFactory.storedText
            color: Ink.value
        }
        SkinableImage { x: parent.width - 52; y: 16; width: 40; height: 40; address: "icons/trophy" }
    }
    Column {
        y: parent.height - height
        width: parent.width
        spacing: Theme.space.tile

        DefaultButton {
            width: parent.width
            kind: DefaultButton.Primary
            text: Tr.text("dbc_default.to_calendar")
            onClicked: DailyBonusCalendar.showCalendar(true)
        }
        DefaultButton {
            visible: DailyBonusCalendar.packs.length > 0
            width: parent.width
            text: Tr.text("dbc_default.get_more")
            onClicked: DailyBonusCalendar.showCurrencyShop()
        }
    }
}
