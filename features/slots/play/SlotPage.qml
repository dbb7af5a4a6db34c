import QtQuick
import Casino.Ui
import Casino.Web

/// The page of a slot game.
WebView {
    id: page

    readonly property int number: GamePage.number

    function slotsVolume(): real {
        // Reading "muted" makes the binding follow every change of the channels.
        return AudioChannels.muted ? 0 : AudioChannels.gain(AudioChannels.Slots);
    }

    address: GamePage.address
    volume: slotsVolume()
    scripts: [
        "document.body.style.overflow = 'hidden'",
        "document.getElementById('gamecontainer')?.style.setProperty('background', 'black')"
    ]
    onFinished: succeeded => GamePage.finishLoading(number, succeeded)
    onUnavailableChanged: if (unavailable) GamePage.giveUp()
    onLost: GamePage.lose(number)
}
