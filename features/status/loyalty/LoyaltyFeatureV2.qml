import QtQuick
import Casino.Loyalty
import Casino.Profile
import Casino.Ui

/// The player's gem on the profile.
ProfileV2Feature {
    readonly property loyaltyStanding standing: Loyalty.standing

    title: Tr.text("loyalty.title")
    available: standing.level > 0
    featureIcon: "profile/loyalty/ico_" + standing.gem
    featureStatus: available ? Tr.text("loyalty.level_" + standing.level) : ""
    onOpenFeature: Loyalty.openMainScene()
}
