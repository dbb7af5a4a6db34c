import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// Both tiers side by side, and below them both together for less.
PassScene {
    id: scene

    readonly property bool sellsBoth: calendar.offersBoth && PlusCalendar2.sellsBoth(calendar.completeItem)
    readonly property real middleX: (screen.width - 380) / 2

    heading: Tr.text("pluscalendar2.both_tiers")
    Component.onCompleted: PlusCalendar2.blockOffers()
    onClosing: PlusCalendar2.unblockOffers()

    Item {
        id: screen
        width: parent.width
        height: parent.height

        TierPass { visible: scene.calendar.offersPlus; x: scene.middleX - 204; y: 26; calendar: scene.calendar; ultimate: false }
        TierPass {
            id: pass
            x: scene.middleX + (scene.calendar.offersPlus ? 204 : 0)
            y: 26
            calendar: scene.calendar
            transform: Translate {
                NumberAnimation on x { from: scene.width - pass.x; to: 0; duration: 1000; easing.type: Easing.OutBounce }
            }
        }
        Row {
            visible: scene.sellsBoth
            anchors.horizontalCenter: parent.horizontalCenter
            y: 514
            spacing: Theme.space.card

            Plate {
                visible: scene.calendar.discount > 0
                look: "pill"
                width: saving.width + 48
                height: 56
                anchors.verticalCenter: parent.verticalCenter

                Label {
                    id: saving
                    anchors.centerIn: parent
                    text: Tr.text("pluscalendar2.save", {discount: scene.calendar.discount})
                    font.pixelSize: Theme.size.tile
                    color: Ink.value
                }
            }
            BuyButton {
                width: 300
                height: 72
                tier: PlusCalendar2.tierOf(scene.calendar.completeItem.mobileUsdPrice)
                itemSlug: scene.calendar.completeItem.slug
                name: Tr.text("pluscalendar2.get_both")
            }
        }
        Plate {
            visible: !scene.calendar.offersPlus && scene.calendar.promisesChest
            look: "pill"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 516
            width: 700
            height: chest.height + 24

            Label {
                id: chest
                anchors.centerIn: parent
                width: 640
                text: Tr.text("pluscalendar2.ultimate_chest")
                horizontalAlignment: Text.AlignHCenter
            }
        }
    }
}
