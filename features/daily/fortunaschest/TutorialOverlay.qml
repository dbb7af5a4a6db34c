import QtQuick
import Casino.FortunasChest
import Casino.Ui

/// Fortuna says how it goes. A tap anywhere goes on.
TapPlate {
    id: overlay

    /// 0: none.
    property int step: 0

    animate: false
    width: 1680
    height: 720
    visible: step > 0
    holdThreshold: 0
    onTapped: step = 0

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("div.got_it")
    Accessible.onPressAction: overlay.click()

    Rectangle { y: -300; width: parent.width; height: 1020; color: AssetManager.color("fortunachest/palette/night"); opacity: 0.82 }
    SkinableImage { id: speaker; x: 340; y: 210; width: 340; height: 340; address: "fortunachest/icons/fortuna" }
    Panel {
        id: bubble
        x: 700
        y: 380 - height / 2
        width: 560
        height: words.height + 132

        Column {
            id: words
            x: 28
            y: 24
            width: parent.width - 56
            spacing: 10

            Headline {
                width: parent.width
                text: Tr.text(overlay.step === 2 ? "fortuna.tutorial_title2" : "fortuna.tutorial_title1")
                font.pixelSize: Theme.size.popup
            }
            Paragraph {
                width: parent.width
                text: Tr.text(overlay.step === 2 ? "fortuna.tutorial_text2" : "fortuna.tutorial_text1")
                font.pixelSize: Theme.size.tile
            }
        }
        DefaultButton {
            x: parent.width - width - 28
            y: parent.height - height - 24
            width: Math.max(200, implicitWidth)
            kind: DefaultButton.Primary
            text: Tr.text("div.got_it")
            onClicked: overlay.step = 0
        }
    }
    ParallelAnimation {
        running: overlay.visible

        NumberAnimation { target: speaker; property: "y"; from: 320; to: 210; duration: 420; easing.type: Easing.OutBack }
        NumberAnimation {
            target: bubble
            property: "scale"
            from: Theme.motion.popupFrom
            to: 1
            duration: Theme.motion.popupIn
            easing.type: Easing.OutBack
        }
    }
}
