pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotJourney
import Casino.Ui

/// How the chart works, on two pages.
HelpScene {
    title: Tr.text("jackpotjourney.help_title" + (page + 1))
    mood: "sea"
    steps: [
        {picture: "jackpotjourney/chart", text: Tr.text("jackpotjourney.help_1")},
        {picture: "icons/free spins", text: Tr.text("jackpotjourney.help_2")},
        {picture: "jackpotjourney/common/star_1", text: Tr.text("jackpotjourney.help_3")},
        {picture: "jackpotjourney/common/video", text: Tr.text("jackpotjourney.help_4")},
        {picture: "jackpotjourney/common/coinstack", text: Tr.text("jackpotjourney.help_5")},
        {picture: "jackpotjourney/common/truhe", text: Tr.text("jackpotjourney.help_6")}
    ]
}
