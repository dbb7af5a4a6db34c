import QtQuick
import Casino.Boosters
import Casino.PlusCalendar2
import Casino.Ui

/// More spins of the season's booster, for jokers.
StagePopup {
    id: scene

    readonly property SeasonCalendar calendar: PlusCalendar2.calendar(parameter.eventSlug ?? "")
    readonly property boosterData booster: PlusCalendar2.booster

    title: Tr.text(calendar.boosterKey)
    text: booster.spinsToBuy > 0 ? Tr.text("pluscalendar2.booster_text", {amount: booster.spinsToBuy})
        : Tr.text("pluscalendar2.help_booster")
    stage: "stages/sea"
    hero: "pluscalendar2/graphics/boosters/booster_icon"
    ribbon: booster.multiplier ? "x" + booster.multiplier : ""
    perks: booster.spinsToBuy > 0 ? [
        {
            picture: "icons/free spins",
            amount: String(booster.spinsToBuy),
            text: Tr.text("pluscalendar2.spins", {count: booster.spinsToBuy})
        },
        {picture: `pluscalendar2/${calendar.theme}/logo`, text: Tr.text("pluscalendar2.twice_as_fast"), boosted: true}
    ] : []
    buttons: SeasonButton {
        kind: DefaultButton.Price
        icon: "icons/joker"
        text: scene.booster.jokerPrice
        name: Tr.text("pluscalendar2.buy_booster")
        disabled: !scene.booster.jokerPrice
        onClicked: {
            if (!scene.booster.jokerPrice)
                return;
            scene.closeScene();
            PlusCalendar2.buyBooster();
        }
    }

    SeasonTies { scene: scene; calendar: scene.calendar; heard: false }
}
