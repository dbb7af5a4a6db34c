import Casino.Achievements
import Casino.Profile
import Casino.Ui

/// The rank, on the profile.
ProfileV2Feature {
    title: Tr.text("achievements.title")
    available: Achievements.unlocked && Achievements.known
    featureIcon: Achievements.rankPicture(available ? Achievements.user.rank : 5)
    featureStatus: available ? Achievements.user.way : ""
    badge: Achievements.hasNotification ? "!" : ""
    onOpenFeature: available ? Achievements.openMainScene() : ScenesManager.showPopupScene("achievements/scenes/helpscene")
}
