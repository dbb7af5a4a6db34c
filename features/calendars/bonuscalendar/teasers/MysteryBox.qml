import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// A box of which only the colour tells how good it is.
RewardView {
    replacesPicture: true

    SkinableImage {
        anchors.fill: parent
        address: BonusLook.picture("images/mysterybox/mystery_box" + (parent.reward?.kind || "1"), "rewards/dbcmysterybox")
    }
}
