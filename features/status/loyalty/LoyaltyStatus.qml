import QtQuick
import Casino.Loyalty
import Casino.Ui

/// The card, and below it the way to the next gem.
Item {
    id: status

    readonly property loyaltyStanding standing: Loyalty.standing

    implicitWidth: 348
    implicitHeight: 362

    Panel {
        y: 178
        width: parent.width
        height: 184

        Label {
            id: next
            x: 22
            y: 66
            width: status.standing.top ? parent.width - 44 : 256
            text: status.standing.top ? Tr.text("loyalty.level_8")
                : status.standing.level < 1 && status.standing.missing
                ? Tr.text("loyalty.next_step", {amount: status.standing.missing, status: Tr.text("loyalty.level_1")})
                : Tr.text("loyalty.next", {state: Tr.text("loyalty.level_" + (status.standing.level + 1))})
            font.pixelSize: Theme.size.tile
        }
        ProgressBar {
            x: 22
            y: 112
            width: next.width
            height: 20
            kind: ProgressBar.Value
            progress: status.standing.progress
        }
        Amount {
            x: 22
            y: 142
            width: next.width
            text: status.standing.way
            font.pixelSize: Theme.size.tile
        }
        SkinableImage {
            visible: !status.standing.top
            x: parent.width - 66
            y: 92
            width: 56
            height: 56
            address: visible ? "profile/loyalty/ico_" + status.standing.nextGem : ""
        }
    }
    LoyaltyCard { x: 8; y: 14; rotation: -4 }
}
