import QtQuick
import Casino.Ui

Item {
    Rectangle {
        anchors.fill: parent
        color: Theme.color.cover
    }
    Panel {
        x: 56
        y: 104
        width: 560
        height: 512

        Glow { anchors.horizontalCenter: parent.horizontalCenter; y: -74; width: 420; height: 300; opacity: 0.6 }
        SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; y: -42; width: 188; height: 188; address: "icons/wheel" }
        Headline {
            x: 24
            y: 162
            width: parent.width - 48
            horizontalAlignment: Text.AlignHCenter
            text: Words.say("Spin again right now?")
            font.pixelSize: Theme.size.popup
        }
        Label {
            x: 24
            y: 212
            width: parent.width - 48
            text: Words.say("Your next free spin comes in 3 hours.\nJokers turn the wheel at once.")
            lineHeight: 1.12
            font.pixelSize: 20
            color: Ink.soft
            horizontalAlignment: Text.AlignHCenter
        }
        Well {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 302
            width: 330
            height: 72

            SkinableImage { x: 14; y: -3; width: 76; height: 76; address: "icons/joker" }
            Headline { x: 104; anchors.verticalCenter: parent.verticalCenter; text: "12"; color: Ink.value; font.pixelSize: Theme.size.big }
            Rectangle { x: 164; anchors.verticalCenter: parent.verticalCenter; width: 1.5; height: 36; color: Theme.color.line }
            Label { id: own; x: 186; anchors.verticalCenter: parent.verticalCenter; text: Words.say("You have 86"); color: Ink.soft }
            FormerLabel {
                anchors { left: own.right; leftMargin: Theme.space.tile; verticalCenter: parent.verticalCenter }
                text: "92"
                color: Ink.soft
            }
        }
        ButtonRow {
            x: 24
            y: 412
            width: 512
            DefaultButton { height: 72; text: Words.say("Later") }
            DefaultButton { height: 72; text: Words.say("Spin now"); kind: DefaultButton.Primary }
        }
    }
    Panel {
        x: 664
        y: 104
        width: 560
        height: 512

        Headline { x: 24; y: 23; text: Words.say("Settings"); font.pixelSize: Theme.size.popup }
        CloseButton { x: parent.width - 76; y: 20 }
        Plate {
            look: "row"
            x: 24
            y: 90
            width: 512
            height: 64

            SkinableImage { x: 14; anchors.verticalCenter: parent.verticalCenter; width: 38; height: 38; address: "icons/volume" }
            Label { x: 66; anchors.verticalCenter: parent.verticalCenter; text: Words.say("Volume") }
            Slider { x: 168; anchors.verticalCenter: parent.verticalCenter; value: 0.7; name: Words.say("Volume") }
            Label { x: parent.width - width - 20; anchors.verticalCenter: parent.verticalCenter; text: "70" }
        }
        Setting { x: 24; y: 166; text: Words.say("Music"); imageAddress: "icons/music"; onToggled: on => isOn = on }
        Setting { x: 286; y: 166; text: Words.say("Sounds"); imageAddress: "icons/sounds"; onToggled: on => isOn = on }
        Setting { x: 24; y: 242; text: Words.say("Vibration"); imageAddress: "icons/vibration"; isOn: false; onToggled: on => isOn = on }
        Setting { x: 286; y: 242; text: Words.say("Messages"); imageAddress: "icons/messages"; onToggled: on => isOn = on }
        TapPlate {
            id: language
            look: "row"
            x: 24
            y: 318
            width: 512
            height: 64

            Accessible.role: Accessible.Button
            Accessible.name: Words.say("Language")
            Accessible.onPressAction: language.click()

            SkinableImage { x: 14; anchors.verticalCenter: parent.verticalCenter; width: 38; height: 38; address: "icons/language" }
            Label { x: 66; anchors.verticalCenter: parent.verticalCenter; text: Words.say("Language") }
            Label { x: 400; anchors.verticalCenter: parent.verticalCenter; text: Words.say("English"); color: Ink.soft }
            Glyph { name: "next"; color: Ink.soft; x: 474; anchors.verticalCenter: parent.verticalCenter }
        }
        SupportButton { x: 24; y: 408; width: 250 }
        VideoAdButton { x: 24; y: 474; width: 250 } // in this build there is none to see
        NameLabel {
            x: 298
            y: 424
            width: 238
            text: Words.say("Nova, player 4182 7730")
            color: Ink.quiet
            font.pixelSize: Theme.size.small
            horizontalAlignment: Text.AlignRight
        }
    }
}
