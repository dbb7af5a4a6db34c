import QtQuick
import Casino.MagicWheel
import Casino.Ui

/// The wheel in the bar: it turns when it is ready, and counts down when it isn't.
TeaserTile {
    id: button

    readonly property bool waits: !locked && !MagicBonusWheel.collectAble

    title: Tr.text("magicwheel.title")
    line: Tr.text(waits ? "magicwheel.every_few_hours" : "magicwheel.ready")
    plain: false
    endTime: MagicBonusWheel.nextCollectAble
    onWaitsChanged: bubble.close()
    onClicked: {
        MagicBonusWheel.trackClick();
        if (!waits)
            MagicBonusWheel.openMainScene();
    }
    onClickedInLobbyScene: if (waits) bubble.toggle()

    Attention { id: attention }
    SkinableImage {
        id: wheel
        x: button.small ? (button.width - width) / 2 : 10
        y: button.small && word.visible ? 6 : (button.height - height) / 2
        width: Math.min(50, button.height - 10)
        height: width
        address: "magicbonuswheel/icon"
        grey: button.locked

        NumberAnimation on rotation {
            from: 0
            to: 360
            duration: 3333
            loops: Animation.Infinite
            alwaysRunToEnd: true
            running: attention.paid && !button.locked && !button.waits
        }
    }
    SkinableImage {
        anchors { right: wheel.right; bottom: wheel.bottom; margins: -4 }
        width: 26
        height: 26
        address: button.locked ? "icons/lock" : button.waits && MagicBonusWheel.reduceTimeEnabled ? "icons/video" : ""
    }
    Caption {
        id: word
        visible: !button.small || button.height > Theme.measure.touchAlone
        x: button.small ? 6 : wheel.x + wheel.width + Theme.space.tile
        y: button.small ? 58 : (button.height - height) / 2
        width: Math.min(button.small ? button.width : implicitWidth, button.width - x - 6)
        text: button.locked ? button.levelText : button.waits ? button.time : button.title
        color: button.locked || button.waits ? Ink.quiet : Ink.value
        family: Theme.font.text
        size: button.small ? 15 : Theme.size.text
    }
    Popup {
        id: bubble
        x: (button.width - width) / 2
        y: -height - 14
        width: 300
        height: column.height + 32
        look: "tip"
        name: words.text

        Plate {
            look: "tip tail"
            z: -1
            x: 141
            y: bubble.height - 12
            width: 18
            height: 18
            rotation: 45
        }
        Column {
            id: column
            x: 16
            y: 16
            width: bubble.width - 2 * x
            spacing: Theme.space.tile

            Paragraph {
                id: words
                width: parent.width
                text: Tr.text(MagicBonusWheel.reduceTimeEnabled ? "magicwheel.video_bubble" : "magicwheel.wait_bubble", {time: button.time})
                color: Ink.main
                horizontalAlignment: Text.AlignHCenter
            }
            DefaultButton {
                visible: MagicBonusWheel.reduceTimeEnabled
                width: parent.width
                kind: DefaultButton.Primary
                icon: "icons/video"
                text: Tr.text("magicwheel.wait_less")
                follows: MagicBonusWheel.reducing
                onClicked: MagicBonusWheel.reduceTime()
            }
        }
    }
}
