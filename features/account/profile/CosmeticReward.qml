import QtQuick
import Casino.Profile
import Casino.Ui

/// A cosmetic that was won.
RewardView {
    id: view

    replacesPicture: cosmetic.ready // it may not be to be had

    CosmeticPicture {
        id: cosmetic
        anchors.fill: parent
        slug: view.reward?.data ?? ""
        kind: view.reward?.kind?.toLowerCase() ?? ""
    }
}
