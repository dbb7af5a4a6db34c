import QtQuick
import Casino.GameList
import Casino.GoldenSlot
import Casino.Ui

StagePopup {
    id: scene

    readonly property string game: parameter.game ?? ""
    readonly property goldenSlotState state: GoldenSlot.state

    needs: ["game"]
    Component.onCompleted: GoldenSlot.lookAgain()
    // Waits for the right price before it shows. On a slow line it shows earlier, and only its button waits.
    waiting: !scene.LoadGate.isOpen || (GoldenSlot.looking && patience.running)
    title: Tr.text("goldenslot.title")
    text: Tr.text(state.days === 1 ? "goldenslot.make_golden_for_sl" : "goldenslot.make_golden_for_pl", {amount: state.days}) + " "
          + Tr.text(golden.running ? "goldenslot.still" : state.isFree ? "goldenslot.free_pass" : "goldenslot.counts_too")
    stage: "stages/chips"
    actors: [
        SkinableImage { x: 38; y: 62; address: "goldenslot/frame" },
        SimpleGameIcon { x: 54; y: 78; width: 200; height: 238; game: scene.game; interactable: false }
    ]
    front: "goldenslot/crown"
    ribbon: golden.running ? golden.text : state.days + " " + Tr.text(state.days === 1 ? "div.day" : "div.days")
    perks: [
        {picture: "goldenslot/journeys", text: Tr.text("goldenslot.journeys")},
        {picture: "goldenslot/club", text: Tr.text("goldenslot.club")},
        {picture: "goldenslot/chest", text: Tr.text("goldenslot.chest")}
    ]
    help: "goldenslot/scenes/info"
    buttons: [
        BuyButton {
            tier: scene.state.isFree ? 0 : scene.state.mobilePriceId
            buysOnClick: false
            text: scene.state.isFree ? Tr.text("goldenslot.free") : priceText
            busy: acting || GoldenSlot.looking
            disabled: golden.running
            follows: GoldenSlot.unlocking
            onClicked: GoldenSlot.unlock(scene.game)
        }
    ]

    Timer { id: patience; interval: 1000; running: true }
    Countdown { id: golden; until: GoldenSlot.state ? GoldenSlot.goldenUntil(scene.game) : undefined }
}
