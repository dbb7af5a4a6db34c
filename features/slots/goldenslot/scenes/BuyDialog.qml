import QtQuick
import Casino.GameList
import Casino.GoldenSlot
import Casino.Ui

PopupScene {
    id: scene

    readonly property string game: parameter.game ?? ""
    readonly property goldenSlotState state: GoldenSlot.state

    needs: ["game"]
    title: Tr.text("goldenslot.title")
    buttons: [
        DefaultButton { text: Tr.text("goldenslot.how"); onClicked: ScenesManager.showPopupScene("goldenslot/scenes/Info") },
        BuyButton {
            tier: scene.state.isFree ? 0 : scene.state.mobilePriceId
            buysOnClick: false
            text: scene.state.isFree ? Tr.text("goldenslot.free") : priceText
            disabled: golden.running
            follows: GoldenSlot.unlocking
            onClicked: GoldenSlot.unlock(scene.game)
        }
    ]

    Countdown { id: golden; until: GoldenSlot.goldenUntil(scene.game) }
    Row {
        spacing: Theme.space.group

        SimpleGameIcon {
            game: scene.game
            interactable: false

            Plate { look: "golden tile"; z: -1; anchors.fill: parent; anchors.margins: -4 }
        }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            spacing: Theme.space.card

            Paragraph { width: 320; text: Tr.text(scene.state.days === 1 ? "goldenslot.make_golden_for_sl" : "goldenslot.make_golden_for_pl", {amount: scene.state.days}) }
            Paragraph { width: 320; visible: scene.state.isFree && !golden.running; text: Tr.text("goldenslot.free_pass") }
            TimeLeft { visible: golden.running; size: Theme.size.text; text: Format.daysAndClock(golden.left) }
        }
    }
}
