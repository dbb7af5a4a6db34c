import Casino.FortunasWheel
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Sky
    title: Tr.text("fortunas-wheel.title")
    line: FortunasWheel.hasNotification ? Tr.text("fortunas-wheel.spins_left", {amount: FortunasWheel.creditCount}) : Tr.text("fortunas-wheel.teaser")
    picture: "fortunaswheel/graphics/inventory/still/token/r4"
    onClicked: FortunasWheel.openMainScene()
}
