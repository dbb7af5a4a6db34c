import QtQuick
import Casino.Ui

/// A place in a bar, with the one teaser that wins it. Without a winner it takes no room.
TeaserHolder {
    id: slot

    /// An entry of "barTeaser" in the settings of the features.
    required property string name
    property bool inGame: false
    readonly property bool taken: teaser !== undefined

    teaser: (inGame ? TeaserSlots.inGame : TeaserSlots.inLobby)[name]
    bubble: tip
    visible: taken
    z: tip.visible ? 1 : 0
    onFailed: TeaserSlots.drop(teaser.view)

    LockedBubble { id: tip }
}
