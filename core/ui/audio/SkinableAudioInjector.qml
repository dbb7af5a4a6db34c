import QtQuick
import Casino.Ui

/// One short sound by its address. Music, loops and fades need a Jukebox.
QtObject {
    property string address
    property int channel: AudioChannels.SFX
    property real volume: 1
    /// The feature whose volume counts as well.
    property string feature
    readonly property bool hasErrorLoading: !AssetManager.doesAddressableExist(address)

    function play() {
        if (address)
            Sounds.playOneShot(address, channel, volume, 1, feature);
    }
}
