import Casino.FortunasWheel
import Casino.Ui

TeaserTile {
    id: tile
    tone: TeaserTile.Sky
    title: Tr.text("fortunas-wheel.title")
    line: claimable ? Tr.text("fortunas-wheel.spins_left", {amount: FortunasWheel.creditCount}) : Tr.text("fortunas-wheel.teaser")
    brief: claimable ? line : title
    claimable: FortunasWheel.hasNotification
    picture: "fortunaswheel/graphics/inventory/still/token/r4"
    onClicked: FortunasWheel.openMainScene()

    Shine {
        x: tile.small ? (tile.width - width) / 2 : 8
        y: 8
        width: 50
        height: 50
        scale: 0.7
        running: tile.teaser.type === TeaserType.Bar
        loops: 4
        rest: 8000
    }
}
