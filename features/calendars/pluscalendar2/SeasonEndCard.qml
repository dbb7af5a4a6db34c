import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The last card: what the whole season leads to.
TapPlate {
    id: card

    property seasonDay day
    required property SeasonCalendar calendar
    property bool focused: false

    width: 232
    height: 444
    scale: focused ? 1 : 0.8
    animate: false
    onTapped: PlusCalendar2.show("seasonbonusscene2", calendar.slug)

    Behavior on scale { NumberAnimation { duration: 250; easing.type: Easing.OutQuad } }

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("pluscalendar2.season_bonus")
    Accessible.onPressAction: card.click()

    SkinableImage { x: -24; y: -76; width: 280; height: 560; address: `pluscalendar2/${card.calendar.theme}/card end` }
    SkinableImage { x: 46; y: -52; width: 140; height: 140; address: `pluscalendar2/${card.calendar.theme}/hero` }
    Headline {
        x: 18
        y: 92
        width: parent.width - 36
        text: Tr.text("pluscalendar2.season_bonus")
        color: AssetManager.color("pluscalendar2/palette/gold")
        horizontalAlignment: Text.AlignHCenter
    }
    SeasonGift { y: 164; reward: card.day.mainGift; taken: card.day.freeTaken && !card.day.collectable }
    SeasonButton {
        visible: card.day.collectable
        x: 10
        y: 346
        width: 212
        height: 76
        kind: DefaultButton.Primary
        text: Tr.text("pluscalendar2.collect")
        name: Tr.text("pluscalendar2.collect_bonus")
        follows: PlusCalendar2.acting
        onClicked: PlusCalendar2.collectStage(card.calendar.slug, card.day.number)
    }
    Amount {
        visible: !card.day.freeTaken && !card.day.collectable
        color: AssetManager.color("pluscalendar2/palette/light")
        y: 338
        width: parent.width
        text: card.calendar.seasonLabel
        horizontalAlignment: Text.AlignHCenter
    }
    ProgressBar {
        visible: !card.day.freeTaken && !card.day.collectable
        x: 30
        y: 378
        width: parent.width - 60
        height: 24
        progress: card.calendar.seasonProgress
    }
    Badge { x: card.width - width * 0.7; y: -height * 0.3; size: Theme.size.text; text: card.day.collectable ? "1" : "" }
}
