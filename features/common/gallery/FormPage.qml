pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

Item {
    Panel {
        x: 680
        y: 24
        width: 576
        height: 672

        Tabs { x: 24; y: 24; width: 528; height: 56; model: [Words.say("Sign in"), Words.say("New account")]; current: 1 }
        FormField {
            id: mail
            x: 24
            y: 104
            width: 528
            label: Words.say("E-mail")
            text: "nova@example.com"
            accepted: true
        }
        FormField {
            id: password
            x: 24
            y: mail.y + mail.height + 16
            width: 528
            label: Words.say("Password")
            text: "midnight"
            secret: true
            hint: Words.say("At least 8 characters")
            Component.onCompleted: begin()
        }
        FormField {
            id: again
            x: 24
            y: password.y + password.height + 12
            width: 528
            label: Words.say("Password again")
            text: "moon"
            secret: true
            error: Words.say("The two passwords are different.")
        }
        CheckBox {
            x: 24
            y: again.y + again.height + 14
            width: 528
            checked: true
            text: Words.say("I am 18 or older and accept the <a href='terms'>terms</a>")
        }
        DefaultButton { x: 24; y: 528; width: 528; height: 72; text: Words.say("Create account"); kind: DefaultButton.Primary }
        Label {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 630
            text: Words.say("Free to play. Chips can't be turned into money.")
            color: Ink.quiet
            font.pixelSize: 15
        }
    }
    Column {
        x: 90
        y: 140
        width: 500

        Repeater {
            model: Theme.logo("en_GB")

            Lettering {
                required property string modelData
                required property int index
                anchors.horizontalCenter: parent.horizontalCenter
                width: Math.min(implicitWidth, 500)
                text: modelData
                size: 96
                look: index === 0 ? Theme.loading.letters : "gold"
                arc: index === 0 ? 0.1 : 0.05
            }
        }
    }
    ChoiceRow {
        x: 100
        y: 500
        width: 236
        height: 64
        text: "English"
        picture: "icons/language"
        chosen: true
    }
    ChoiceRow { x: 344; y: 500; width: 236; height: 64; text: "Deutsch"; picture: "icons/language" }
    DefaultButton { x: 100; y: 584; width: 480; height: 68; text: Words.say("Play as guest") }
}
