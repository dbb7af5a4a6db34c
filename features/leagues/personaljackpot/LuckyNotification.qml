import QtQuick
import Casino.Ui

/// Somebody has won their own jackpot: who, with how many hits, and how much.
Plate {
    id: banner

    property string userName
    property string hits
    property string winAmount

    look: "toast"
    implicitWidth: 600
    implicitHeight: 84

    Accessible.role: Accessible.StaticText
    Accessible.name: `${userName} ${message.text} ${winAmount}`

    SkinableImage { x: 12; y: 10; width: 64; height: 64; address: "personaljackpot/icon" }
    Column {
        x: 90
        width: parent.width - x - 20
        anchors.verticalCenter: parent.verticalCenter

        // A long name gives way to what there is to tell.
        Row {
            spacing: 6

            NameLabel {
                id: who
                visible: text !== ""
                width: Math.min(implicitWidth, banner.width - 116 - message.width)
                text: banner.userName
            }
            NameLabel {
                id: message
                width: Math.min(implicitWidth, banner.width - 190)
                text: banner.hits ? Tr.text("personaljackpot.someone_won", {amount: banner.hits})
                    : Tr.text("personaljackpot.someone_won_plain")
            }
        }
        Row {
            visible: banner.winAmount !== ""
            spacing: 6

            SkinableImage { address: "icons/chips"; width: 30; height: 30; anchors.verticalCenter: parent.verticalCenter }
            Amount { text: banner.winAmount; font.pixelSize: Theme.size.popup }
        }
    }
}
