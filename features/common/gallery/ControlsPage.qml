pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

Item {
    id: page

    readonly property var buttons: [
        { kind: DefaultButton.Primary, name: Words.say("Primary"), text: Words.say("Collect"), small: Words.say("Go") },
        { kind: DefaultButton.Price, name: Words.say("Price"), text: "$4.99", small: "$0.99" },
        { kind: DefaultButton.Secondary, name: Words.say("Secondary"), text: Words.say("Later"), small: Words.say("Info") },
        { kind: DefaultButton.Danger, name: Words.say("Danger"), text: Words.say("Leave"), small: Words.say("Block") }
    ]

    Panel {
        x: 24
        y: 24
        width: 812
        height: 330

        Repeater {
            model: [Words.say("At rest"), Words.say("Pressed"), Words.say("Disabled"), Words.say("Small")]

            Label {
                required property string modelData
                required property int index
                x: 22
                y: 56 + index * 72
                text: modelData
                color: Ink.quiet
                font.pixelSize: 15
            }
        }
        Repeater {
            model: page.buttons

            Item {
                id: column
                required property var modelData
                required property int index
                x: 122 + index * 170
                width: 156

                Label {
                    text: column.modelData.name
                    color: Ink.quiet
                    font.pixelSize: 15
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 14
                }
                DefaultButton { y: 38; kind: column.modelData.kind; text: column.modelData.text; width: 156 }
                DefaultButton { y: 110; kind: column.modelData.kind; text: column.modelData.text; width: 156; pressed: true }
                DefaultButton { y: 182; kind: column.modelData.kind; text: column.modelData.text; width: 156; disabled: true }
                DefaultButton { y: 256; x: 22; kind: column.modelData.kind; text: column.modelData.small; width: 112; height: 44 }
            }
        }
    }
    Panel {
        x: 852
        y: 24
        width: 404
        height: 330

        DefaultButton { x: 28; y: 30; width: 212; height: 72; text: Words.say("Spin"); hero: true }
        CloseButton { x: 268; y: 38 }
        StepButton { x: 332; y: 38; glyph: "plus"; name: Words.say("More") }
        Label { x: 24; y: 134; width: 86; text: Words.say("Sound") }
        ToggleSlider { x: 118; y: 126; isOn: true; name: Words.say("Sound") }
        Label { x: 222; y: 134; text: Words.say("Music") }
        ToggleSlider { x: 308; y: 126; name: Words.say("Music") }
        Tabs { x: 24; y: 182; width: 356; height: 56; model: [Words.say("Race"), Words.say("Prizes"), Words.say("Rules")]; dots: [1] }
        Row {
            x: 24
            y: 258
            spacing: 14
            Badge { text: "3"; size: 15 }
            Badge { text: Words.say("HOT"); size: 15 }
            Badge { text: Words.say("NEW"); kind: Badge.New; size: 15 }
            Badge { text: Words.say("BEST VALUE"); kind: Badge.Best; size: 15 }
            Badge { text: "VIP 4"; kind: Badge.Rank; size: 15 }
        }
        Row {
            x: 24
            y: 292
            spacing: 12
            TimeLeft { text: "02:14:33" }
            TimeLeft { text: "00:00:59"; urgent: true }
            TimeLeft { text: Words.say("Ready"); done: true; width: 98 }
        }
    }
    Panel {
        x: 24
        y: 370
        width: 396
        height: 326

        Label { x: 26; y: 10; text: Words.say("Club stars"); font.pixelSize: Theme.size.small }
        ProgressBar { x: 24; y: 34; width: 348; height: 22; progress: 0.8; progressText: "640 / 800" }
        ProgressBar { x: 24; y: 66; width: 168; height: 14; progress: 0.4; kind: ProgressBar.Chosen }
        ProgressBar { x: 204; y: 66; width: 168; height: 14; progress: 1 }
        FormField { x: 24; y: 88; width: 348; label: Words.say("Club name"); text: Words.say("Night owls"); Component.onCompleted: begin() }
        FormField { x: 24; y: 187; width: 348; placeholder: Words.say("Search for a club") }
        Balance { x: 32; y: 260; width: 218; amount: "12,480,350"; canGetMore: true; name: "Chips" }
        Balance {
            x: 274
            y: 260
            width: 98
            amount: "86"
            icon: "icons/joker"
            isValue: false
            name: Words.say("Jokers")
        }
    }
    Panel {
        x: 436
        y: 370
        width: 400
        height: 326

        ListRow {
            x: 14
            y: 14
            width: 372
            place: "1"
            picture: "avatars/panda"
            name: "Mira"
            line: Words.say("8,410 points")
            reward: "500K"
        }
        ListRow {
            x: 14
            y: 86
            width: 372
            place: "12"
            picture: "avatars/fox"
            name: "Nova"
            line: Words.say("7,715 points")
            reward: "250K"
            own: true
        }
        ListRow {
            x: 14
            y: 162
            width: 372
            place: "13"
            picture: "avatars/tiger"
            name: "Theodor"
            line: Words.say("7,204 points")
            reward: "100K"
        }
        Row {
            x: 14
            y: 250
            spacing: 12
            DefaultButton { width: 180; kind: DefaultButton.Done; text: Words.say("Claimed") }
            DefaultButton { width: 180; text: Words.say("Gift"); icon: "icons/gift" }
        }
    }
    Panel {
        x: 852
        y: 370
        width: 404
        height: 326

        AvatarDisc { x: 18; y: 20; width: 44; address: "avatars/panda" }
        Bubble { id: said; x: 72; y: 18; text: Words.say("Two more wins for the chest!"); from: "Mira" }
        Bubble { id: answer; x: parent.width - width - 24; y: said.y + said.height + 12; text: Words.say("On my way") }
        Tip { id: tip; x: 24; y: answer.y + answer.height + 18; width: 356; text: Words.say("Jokers change any picture on the reels.") }
        Toast {
            x: 18
            y: Math.max(238, tip.y + tip.height + 8)
            text: Words.say("15 jokers added")
            icon: "icons/joker"
            action: Words.say("Show")
        }
    }
}
