pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// A tier for sale: its price or its tick, and behind the info button all that it brings.
Item {
    id: card

    required property SeasonCalendar calendar
    property bool ultimate: true
    readonly property plusShopItem item: ultimate ? calendar.ultimateItem : calendar.plusItem
    readonly property bool owned: ultimate ? calendar.ownsUltimate : calendar.ownsPlus
    readonly property string tier: ultimate ? "ultimate" : "plus"
    property bool told: false
    /// What stands large on its front.
    property string picture: ultimate ? `pluscalendar2/${calendar.theme}/hero` : "icons/gem"

    width: 380
    height: 470

    BorderPlate { anchors.fill: parent; tier: card.tier }
    Lettering {
        x: 18
        y: 16
        width: Math.min(implicitWidth, 280)
        size: 52
        text: Theme.buttonText(Tr.text("pluscalendar2.tier_" + card.tier))
    }
    Item {
        id: front
        width: parent.width
        height: parent.height
        opacity: card.told ? 0 : 1
        enabled: !card.told
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: 500 } }

        SkinableImage { x: 176; y: 90; width: 196; height: 196; address: card.ultimate ? "chips/6" : "chips/3" }
        SkinableImage { x: 8; y: 82; width: 202; height: 202; address: card.picture }
        Plate {
            look: "well"
            x: 20
            y: 290
            width: parent.width - 40
            height: 80

            Column {
                x: 12
                width: parent.width - 24
                anchors.verticalCenter: parent.verticalCenter

                Headline {
                    width: parent.width
                    text: Tr.text("pluscalendar2.total_chips", {totalChips: card.item.totalChips})
                    color: Ink.value
                    horizontalAlignment: Text.AlignHCenter
                }
                Label {
                    width: parent.width
                    text: Tr.text(
                        !card.ultimate ? "pluscalendar2.plus_brings"
                            : card.calendar.promisesChest ? "pluscalendar2.ultimate_brings"
                            : "pluscalendar2.ultimate_brings_gifts"
                    )
                    font.pixelSize: Theme.size.small
                    horizontalAlignment: Text.AlignHCenter
                }
            }
        }
    }
    Flickable {
        x: 24
        y: 78
        width: parent.width - 48
        height: 292
        opacity: card.told ? 1 : 0
        enabled: card.told
        visible: opacity > 0
        contentHeight: contents.height
        clip: true
        boundsBehavior: Flickable.StopAtBounds

        Behavior on opacity { NumberAnimation { duration: 500 } }

        Grid {
            id: contents
            columns: 3
            spacing: Theme.space.row

            Repeater {
                model: RewardHelper.of(card.item.details)

                RewardTile {
                    required property var modelData
                    readonly property bool counted: SeasonGifts.isCounted(modelData)

                    width: 105
                    height: 132
                    reward: modelData
                    amount: counted ? SeasonGifts.amountOf(modelData) : ""
                    text: counted ? told.countedName : SeasonGifts.amountOf(modelData)
                }
            }
        }
    }
    IconButton {
        x: parent.width - width - 14
        y: 14
        visible: card.item.details.length > 0
        glyph: card.told ? "back" : "help"
        name: Tr.text("pluscalendar2.contents_" + card.tier)
        onClicked: card.told = !card.told
    }
    Tick {
        visible: card.owned
        anchors.horizontalCenter: parent.horizontalCenter
        y: 380
        width: 72
        height: 72
        Accessible.role: Accessible.StaticText
        Accessible.name: Tr.text("pluscalendar2.owned")
    }
    BuyButton {
        visible: !card.owned && card.item.slug !== ""
        x: (parent.width - width) / 2
        y: 382
        width: 288
        height: 72
        tier: PlusCalendar2.tierOf(card.item.mobileUsdPrice)
        itemSlug: card.item.slug
    }
    // A shine crosses it now and then.
    Item {
        anchors { fill: parent; margins: 8 }
        clip: true

        Rectangle {
            id: shine
            x: -120
            y: -60
            width: 46
            height: parent.height + 120
            rotation: 18
            color: AssetManager.color("pluscalendar2/palette/shine")
            opacity: 0.5
        }
        SequentialAnimation {
            running: card.visible
            loops: Animation.Infinite

            PauseAnimation { duration: 1400 }
            ScriptAction { script: jukebox.playTrack("Offer Shine") }
            XAnimator { target: shine; from: -120; to: 480; duration: 700; easing.type: Easing.InOutQuad }
            PauseAnimation { duration: 4600 }
        }
    }
    Jukebox {
        id: jukebox
        associatedFeature: PlusCalendar2.name

        Track { name: "Offer Shine"; address: "pluscalendar2/sound/offer-shine" }
    }
}
