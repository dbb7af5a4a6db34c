import QtQuick
import Casino.Boosters
import Casino.Ui

HelpScene {
    mood: "sky"
    steps: [
        {picture: "boosters/help activate", text: Tr.text("boosterinventoryv2.help_activate")},
        {picture: "boosters/help play", text: Tr.text("boosterinventoryv2.help_play")},
        {picture: "boosters/help more", text: Tr.text("boosterinventoryv2.help_more")}
    ]
    ornaments: BoosterSale { anchors.horizontalCenter: parent.horizontalCenter; y: -46 }
}
