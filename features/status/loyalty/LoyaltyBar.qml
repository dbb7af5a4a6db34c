import QtQuick
import Casino.Loyalty
import Casino.Ui

/// The player's gem at the head of the menu: it leads to the gems, and tells what they are about.
Item {
    id: bar

    readonly property loyaltyStanding standing: Loyalty.standing

    implicitWidth: 340
    implicitHeight: row.height + (bubble.visible ? bubble.height + Theme.space.row : 0)

    TapPlate {
        id: row
        look: "chosen"
        width: parent.width - info.width - Theme.space.row
        height: 64
        onTapped: {
            ScenesManager.closeCurrentPopupScene(); // the menu
            Loyalty.openMainScene();
        }

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("loyalty.title")
        Accessible.description: status.text
        Accessible.onPressAction: row.click()

        SkinableImage {
            x: 10
            anchors.verticalCenter: parent.verticalCenter
            width: 48
            height: 48
            address: "profile/loyalty/ico_" + bar.standing.gem
        }
        Headline {
            id: status
            x: 68
            y: 8
            width: parent.width - x - 12
            text: Tr.text("loyalty.level_" + bar.standing.level)
            font.pixelSize: Theme.size.tile
        }
        ProgressBar { x: 68; y: 38; width: parent.width - x - 16; height: 14; progress: bar.standing.progress }
    }
    IconButton {
        id: info
        anchors { right: parent.right; verticalCenter: row.verticalCenter }
        glyph: "info"
        name: Tr.text("loyalty.about")
        onClicked: bubble.toggle()
    }
    Popup {
        id: bubble
        name: tip.text
        look: ""
        y: row.height + Theme.space.row
        width: tip.width
        height: tip.height

        Tip {
            id: tip
            width: bar.width
            pointsAt: width - 26
            text: bar.standing.level < 1 ? Tr.text("loyalty.nostatus_text") : `${Tr.text("loyalty.amount")}: ${bar.standing.way}`
        }
    }
}
