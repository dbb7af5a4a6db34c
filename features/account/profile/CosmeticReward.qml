import QtQuick
import Casino.Profile
import Casino.Ui

/// A cosmetic that was won.
RewardView {
    id: view

    replacesPicture: true

    CosmeticPicture {
        anchors.fill: parent
        slug: view.reward?.data ?? ""
        kind: view.reward?.kind?.toLowerCase() ?? ""
    }
}
