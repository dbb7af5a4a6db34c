import QtQuick
import Casino.Ui

/// The picture of somebody who races.
AvatarDisc {
    id: driver

    required property string userId
    readonly property string name: known.name || Tr.text("racing.unknown")

    player: own ? undefined : known.player

    KnownPlayer { id: known; userId: driver.userId }
}
