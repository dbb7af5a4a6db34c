import QtQuick
import Casino.Ui

/// In a balloon over the fair: who has paid in most.
Item {
    id: best

    property var player
    property string text
    property string balloon
    readonly property var ink: Theme.inkOn("well")

    visible: !!player
    Accessible.role: Accessible.StaticText
    Accessible.name: (player?.name ?? "") + ", " + text

    SkinableImage { x: -70; y: 78; address: "communityevent/balloon " + best.balloon }
    AvatarDisc { x: -33; y: 210; width: 66; player: best.player }
    SkinableImage {
        x: -100
        y: 270
        address: "communityevent/sign"

        NameLabel {
            x: 12
            y: 4
            width: parent.width - 24
            text: best.player?.name ?? ""
            color: best.ink.main
            font.family: Theme.font.display
            font.pixelSize: Theme.size.tile
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            x: 12
            y: 32
            width: parent.width - 24
            text: best.text
            color: best.ink.soft
            font.pixelSize: Theme.size.small
            wrapMode: Text.NoWrap
            horizontalAlignment: Text.AlignHCenter
        }
    }
    SequentialAnimation on y {
        running: best.visible
        loops: 4 // then it rests, as the screen does
        NumberAnimation { to: -6; duration: 2600; easing.type: Easing.InOutSine }
        NumberAnimation { to: 0; duration: 2600; easing.type: Easing.InOutSine }
    }
}
