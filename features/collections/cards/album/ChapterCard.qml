import QtQuick
import Casino.Cards
import Casino.Ui

/// A chapter of a book, as a card of the fan above it.
TapPlate {
    id: card

    required property cardChapter record
    required property int index
    property bool badges: true
    /// The card is there at once.
    property bool revealed: false
    readonly property var colors: AssetManager.palette("symbols")

    signal clicked

    look: ""
    width: 148
    height: 212
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: record.title
    Accessible.onPressAction: card.click()

    SequentialAnimation {
        running: !card.revealed
        PauseAnimation { duration: Math.max(0, card.index) * 150 }
        ScriptAction { script: Sounds.playOneShot("symbols/sound/pop", AudioChannels.SFX, 1, 1) }
        NumberAnimation { target: pivot; property: "scale"; to: 1; duration: 500; easing.type: Easing.OutBack }
    }
    Item {
        id: pivot
        anchors.fill: parent
        scale: card.revealed ? 1 : 0

        SkinableImage {
            address: "symbols/cards/set_card_" + card.record.themeName.toLowerCase() + (card.record.isCompleted ? " done" : "")
        }
        RemoteImage { x: 19; y: 18; width: 110; height: 110; url: card.record.logoUrl }
        Caption {
            x: 12
            y: 146
            width: 124
            height: 30
            text: card.record.title
            size: 22
            family: Theme.font.display
            color: card.colors.main
        }
        ProgressBar { x: 17; y: 182; width: 70; height: 13; progress: card.record.cardsCollected / Math.max(1, card.record.cardsTotal) }
        Caption {
            x: 94
            y: 176
            width: 42
            height: 24
            text: card.record.countText
            size: 17
            family: Theme.font.text
            color: card.colors.main
        }
        Tick { visible: card.badges && card.record.isCompleted; x: 116; y: -12; width: 40; height: 40 }
        Badge {
            x: -6
            y: -10
            size: 16
            visible: card.badges && text !== ""
            kind: card.record.hasNewCards ? Badge.New : Badge.Best
            text: card.record.hasNewCards ? Theme.buttonText(Tr.text("symbols.new"))
                : card.record.hasHighBetSizeCards ? Theme.buttonText(Tr.text("symbols.better"))
                : ""
        }
    }
}
