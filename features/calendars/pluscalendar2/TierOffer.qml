import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// A tier that can be bought from here, or a tick.
TapPlate {
    id: offer

    required property SeasonCalendar calendar
    property string tier: "ultimate"
    property bool owned: false
    property serializedReward reward

    look: "card"
    width: 290
    height: 96
    interactable: !owned
    onTapped: PlusCalendar2.showPlusScene(calendar.slug)

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("pluscalendar2.tier_" + tier)
    Accessible.onPressAction: offer.click()

    SlotGift { x: 8; y: 8; width: 130; height: 80; tier: offer.tier; reward: offer.reward }
    Headline { x: 150; width: parent.width - x - 50; anchors.verticalCenter: parent.verticalCenter; text: Tr.text("pluscalendar2.tier_" + offer.tier) }
    Tick { visible: offer.owned; x: parent.width - 50; y: 28; width: 40; height: 40 }
    Glyph { visible: !offer.owned; x: parent.width - 42; y: 34; width: 28; height: 28; name: "next"; color: Ink.main }
}
