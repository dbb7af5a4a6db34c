import QtQuick
import Casino.HighrollerDuel
import Casino.Ui

/// One of the two, framed by the place.
Item {
    id: face

    required property duelRacer racer
    property bool own: false
    /// Of the name.
    property color color: colors.text
    readonly property var colors: AssetManager.palette("highrollerduel")

    implicitWidth: 92
    implicitHeight: 118

    SkinableImage {
        x: 2
        width: 88
        height: 88
        address: `highrollerduel/images/duels/uf_duell_player${face.racer.place === 1 ? 1 : 2}_avatar`
    }
    AvatarDisc {
        x: 10
        y: 8
        width: 72
        own: face.own
        player: face.own ? undefined : face.racer.avatar
    }
    SkinableImage {
        visible: face.racer.place > 0
        x: face.own ? -6 : 62
        y: -4
        width: 34
        height: 34
        address: `highrollerduel/images/duels/rank_${face.racer.place === 1 ? 1 : 2}`
    }
    NameLabel {
        x: -14
        y: 92
        width: 120
        text: face.racer.name || Tr.text("highrollerduel.rival")
        color: face.color
        font.pixelSize: Theme.size.small
        horizontalAlignment: Text.AlignHCenter
    }
}
