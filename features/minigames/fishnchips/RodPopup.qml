import QtQuick
import Casino.FishNChips
import Casino.Ui

/// One rod on its stage, with all that it is good for.
StagePopup {
    readonly property int level: Number(parameter.rodId ?? 0)
    readonly property var rods: FishNChips.rods
    /// Undefined for one that the backend doesn't offer.
    readonly property var rod: rods.find(rod => rod.level === level)

    function rating(place: int): string {
        return rod?.ratings[place] >= 0 ? rod.ratings[place] + "/5" : "";
    }

    stage: "stages/sea"
    hero: FishNChips.rodPicture("fishnchips/images/shop/rod-level-", level)
    perks: [
        {picture: "icons/chips", text: Tr.text("fishnchips.status_label_higher_reward"), amount: rating(0)},
        {picture: "fishnchips/hook", text: Tr.text("fishnchips.status_label_speed"), amount: rating(1)},
        {picture: "fishnchips/images/fishes/fish-3", text: Tr.text("fishnchips.status_label_fish_limit"), amount: rating(2)},
        {picture: "fishnchips/shark", text: Tr.text("fishnchips.status_label_reduce_enemies_success"), amount: rating(3)}
    ]
    Component.onCompleted: FishNChips.lookUp()
}
