import QtQuick
import Casino.Ui
import Casino.Web

/// The page of a slot game.
WebView {
    id: page

    readonly property int number: GamePage.number

    address: GamePage.address
    volume: AudioChannels.gain(AudioChannels.Slots)
    scripts: [
        "document.body.style.overflow = 'hidden'",
        "document.getElementById('gamecontainer')?.style.setProperty('background', 'black')"
    ]
    onFinished: succeeded => GamePage.finishLoading(number, succeeded)
    onLost: GamePage.lose(number)
}
