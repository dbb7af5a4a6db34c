import QtQuick
import Casino.Loyalty
import Casino.Profile
import Casino.Ui

/// The player's gem in the wardrobe.
ProfileFeature {
    readonly property loyaltyStanding standing: Loyalty.standing

    title: Tr.text("loyalty.title")
    available: standing.level > 0
    inactiveText: Tr.text("loyalty.level_0")
    bigIcon: "profile/loyalty/" + standing.gem
    status: Tr.text("loyalty.level_" + standing.level)
    detail: standing.way
    progress: standing.progress
    onOpenFeature: Loyalty.openMainScene()
}
