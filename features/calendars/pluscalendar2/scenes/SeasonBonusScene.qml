import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The older screen of the season's bonus: all three tiers, and the ways to finish the season at once.
BonusScreen {
    id: scene

    readonly property bool finishes: calendar.unlocksAll || calendar.collectsAll
    readonly property bool collects: !finishes && special.collectable
    readonly property bool done: !finishes && !collects && special.freeTaken

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 18
        width: Math.min(parent.width, 920)
        spacing: Theme.space.card

        Plate {
            look: "card"
            width: parent.width
            height: text.height + 28

            Label { id: text; x: 20; y: 14; width: parent.width - 40; text: scene.description; font.pixelSize: Theme.size.tile; horizontalAlignment: Text.AlignHCenter }
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.space.card

            SlotGift { width: 286; height: 164; tier: "free"; reward: scene.special.free; taken: scene.special.freeTaken }
            SlotGift { visible: scene.special.hasPlus; width: 286; height: 164; tier: "plus"; reward: scene.special.plus; locked: !scene.calendar.ownsPlus; taken: scene.special.plusTaken }
            SlotGift { width: 286; height: 164; tier: "ultimate"; reward: scene.special.ultimate; locked: !scene.calendar.ownsUltimate; taken: scene.special.ultimateTaken }
        }
        Item {
            width: parent.width
            height: 84

            Plate {
                look: "card"
                visible: !scene.finishes && !scene.collects && !scene.done
                anchors.fill: parent

                SkinableImage { x: 16; y: 12; width: 60; height: 60; address: "icons/trophy" }
                ProgressBar { x: 90; y: 26; width: parent.width - 110; height: 32; progress: scene.calendar.seasonProgress; progressText: scene.calendar.seasonLabel }
            }
            SeasonButton {
                visible: scene.collects
                anchors.centerIn: parent
                width: 340
                hero: true
                text: Tr.text("pluscalendar2.collect")
                name: Tr.text("pluscalendar2.collect_bonus")
                follows: PlusCalendar2.acting
                onClicked: PlusCalendar2.collectStage(scene.calendar.slug, scene.special.number)
            }
            FinishAll { anchors.centerIn: parent; calendar: scene.calendar }
            Row {
                visible: scene.done
                anchors.centerIn: parent
                spacing: Theme.space.tile

                Tick { width: 56; height: 56 }
                Headline { height: 56; verticalAlignment: Text.AlignVCenter; text: Tr.text("pluscalendar2.collected"); style: Text.Outline; styleColor: AssetManager.color("pluscalendar2/palette/edge"); color: AssetManager.color("pluscalendar2/palette/light") }
            }
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.space.card

            TierOffer { visible: scene.special.hasPlus; calendar: scene.calendar; tier: "plus"; owned: scene.calendar.ownsPlus; reward: scene.special.plus }
            TierOffer { calendar: scene.calendar; owned: scene.calendar.ownsUltimate; reward: scene.special.ultimate }
        }
    }
}
