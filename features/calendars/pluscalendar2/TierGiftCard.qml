import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// A tier's gift: it bounces in after a while, and its tick draws itself. One that isn't the player's shows a lock.
Item {
    id: card

    property tierGift gift
    property int delay: 0
    readonly property string tier: ["free", "plus", "ultimate"][gift.tier]
    readonly property var shown: LocalizationManager.locale ? RewardHelper.of(gift.reward)[0] : undefined

    signal appeared
    signal ticked

    width: 236
    height: 330

    Item {
        id: face
        width: parent.width
        height: parent.height
        scale: 0

        SkinableImage { x: -12; y: -10; width: 260; height: 340; address: "pluscalendar2/tier " + card.tier }
        Headline {
            x: 16
            y: 16
            width: parent.width - 32
            text: Tr.text("pluscalendar2.tier_" + card.tier)
            color: AssetManager.color("pluscalendar2/palette/light")
            style: Text.Outline
            styleColor: AssetManager.color("pluscalendar2/palette/edge")
            horizontalAlignment: Text.AlignHCenter
        }
        GiftPicture { x: 43; y: 58; width: 150; height: 150; reward: card.shown; opacity: card.gift.owned ? 1 : 0.75 }
        Plate {
            look: "well"
            x: 18
            y: 210
            width: parent.width - 36
            height: 92

            Amount {
                x: 8
                y: 6
                width: parent.width - 16
                text: SeasonGifts.amountOf(card.shown)
                font.pixelSize: 28
                horizontalAlignment: Text.AlignHCenter
            }
            Label {
                x: 8
                y: 40
                width: parent.width - 16
                height: 46
                text: card.shown ? SeasonGifts.nameOf(card.shown) : ""
                font.pixelSize: Theme.size.small
                lineHeight: 0.9
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
        }
        SkinableImage {
            visible: !card.gift.owned
            x: 168
            y: 150
            width: 58
            height: 63
            address: "pluscalendar2/lock"
            Accessible.role: Accessible.StaticText
            Accessible.name: Tr.text("pluscalendar2.locked_tier")
        }
        Item {
            id: tick
            x: 158
            y: 138
            width: card.gift.takenBefore && card.gift.owned ? 68 : 0
            height: 68
            clip: true

            Tick { width: 68; height: 68 }
        }
    }
    SequentialAnimation {
        running: true

        PauseAnimation { duration: card.delay }
        ScriptAction { script: card.appeared() }
        NumberAnimation { target: face; property: "scale"; to: 1; duration: 500; easing.type: Easing.OutBounce }
        ScriptAction { script: if (card.gift.owned && !card.gift.takenBefore) draw.start() }
    }
    NumberAnimation {
        id: draw
        target: tick
        property: "width"
        to: 68
        duration: 500
        easing.type: Easing.OutCubic
        onStarted: card.ticked()
    }
}
