import Casino.Achievements
import Casino.Profile
import Casino.Ui

/// The rank, in the wardrobe.
ProfileFeature {
    title: Tr.text("achievements.title")
    bigIcon: Achievements.rankPicture(Achievements.user.rank)
    status: Tr.text(Achievements.rankKey(Achievements.user.rank), {number: Achievements.user.rank})
    detail: `${Achievements.user.way} ${Tr.text("achievements.rank_header")}`
    progress: Achievements.user.progress
    onOpenFeature: Achievements.openMainScene()
}
