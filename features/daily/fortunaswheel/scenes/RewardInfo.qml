pragma ComponentBehavior: Bound

import QtQuick
import Casino.FortunasWheel
import Casino.Ui

/// What one credit can win.
StagePopup {
    id: scene

    readonly property fortunaCredit credit: FortunasWheel.credit(String(parameter.type), String(parameter.rarity))

    needs: ["type", "rarity"]
    panelWidth: 940
    title: Tr.text(credit.nameKey, {amount: 1})
    stage: "stages/sky"
    hero: credit.picture
    ribbon: Tr.text("fortunas-wheel.prizes")
    soundFeature: FortunasWheel.name
    clickSoundAddress: "fortunaswheel/sounds/ws-ui-buttonclick"
    Component.onCompleted: FortunasWheel.blockOffersForAWhile()

    Grid {
        id: grid
        width: parent.width
        columns: 4
        spacing: Theme.space.tile

        Repeater {
            id: prizes
            model: FortunasWheel.potentialRewards(scene.credit)

            RewardTile {
                id: tile

                required property var modelData
                required property int index
                /// A last line that isn't full is centred.
                readonly property int gaps: Math.max(0, 4 * (Math.floor(index / 4) + 1) - prizes.count)

                width: (grid.width - 3 * grid.spacing) / 4
                height: 180
                look: index === 0 ? "best" : "card"
                reward: modelData
                transform: Translate { x: tile.gaps * (tile.width + grid.spacing) / 2 }
            }
        }
    }
}
