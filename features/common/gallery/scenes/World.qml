import QtQuick
import Casino.Gallery
import Casino.Ui

FeatureScene {
    title: Words.say("Races")
    backdrop: "gallery/dawn"
    help: "gallery/scenes/help"
    until: new Date(Date.now() + 8e6)
    world: [
        SkinableImage { x: 420; y: 230; address: "gallery/chest" },
        SkinableText {
            x: 440
            y: 150
            width: 400
            text: "2,500,000"
            fontAddress: "fonts/headline"
            colorAddress: "gallery/palette/dusk"
            font.pixelSize: Theme.size.screen
            horizontalAlignment: Text.AlignHCenter
        }
    ]

    DefaultButton {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        width: 340
        hero: true
        text: Words.say("Prizes")
        onClicked: ScenesManager.showPopupScene("gallery/scenes/gift")
    }
}
