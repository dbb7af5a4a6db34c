import QtQuick
import Casino.JackpotJourney
import Casino.Ui

/// The stars of the journey, and how it works.
TapPlate {
    id: button

    visible: JackpotJourney.underWay || !JackpotJourney.active
    look: "pill value"
    width: 124
    height: 44
    onTapped: ScenesManager.showPopupScene("jackpotjourney/scenes/jackpotjourneyhelp")
    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("jackpotjourney.stars", {stars: JackpotJourney.stars})
    Accessible.onPressAction: button.click()

    SkinableImage { address: JackpotJourney.active ? "jackpotjourney/common/star_1" : "icons/lock"; x: 8; y: 6; width: 32; height: 32 }
    Caption {
        visible: JackpotJourney.active
        x: 42
        width: 76
        height: 44
        size: 24
        color: Ink.value
        text: JackpotJourney.stars
    }
}
