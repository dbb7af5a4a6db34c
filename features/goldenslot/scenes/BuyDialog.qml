import QtQuick
import Casino.GameList
import Casino.GoldenSlot
import Casino.Ui

PopupScene {
    id: scene

    readonly property string game: parameter.game ?? ""
    readonly property int days: GoldenSlot.state.days

    needs: ["game"]
    title: Tr.text("goldenslot.title")
    buttons: [
        DefaultButton {
            text: Tr.text("goldenslot.how")
            onClicked: ScenesManager.showPopupScene("goldenslot/scenes/Info")
        },
        DefaultButton {
            kind: GoldenSlot.state.isFree ? DefaultButton.Primary : DefaultButton.Price
            text: GoldenSlot.state.isFree ? Tr.text("goldenslot.free") : price.text
            disabled: golden.running || text === ""
            onClicked: {
                GoldenSlot.unlock(scene.game);
                scene.closeScene();
            }
        }
    ]

    StorePrice { id: price; tier: GoldenSlot.state.mobilePriceId }
    Countdown { id: golden; until: GoldenSlot.goldenUntil(scene.game) }
    Row {
        width: parent.width
        spacing: Theme.space.group

        SimpleGameIcon {
            id: icon
            game: scene.game
            interactable: false

            Plate { look: "golden tile"; z: -1; anchors.fill: parent; anchors.margins: -4 }
        }
        Column {
            width: parent.width - icon.width - parent.spacing
            anchors.verticalCenter: parent.verticalCenter
            spacing: Theme.space.card

            Paragraph {
                width: parent.width
                text: Tr.text(scene.days === 1 ? "goldenslot.make_golden_for_sl" : "goldenslot.make_golden_for_pl", {amount: scene.days})
            }
            TimeLeft { visible: golden.running; size: Theme.size.text; text: Format.daysAndClock(golden.left) }
        }
    }
}
