pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// How the lucky numbers work, and behind it a page of questions.
PopupScene {
    id: scene

    property bool asks: false

    function goBack() {
        if (asks)
            asks = false;
        else
            closeScene();
    }

    title: Tr.text(asks ? "personaljackpot.faq" : "div.how_it_works")
    panelWidth: 860
    buttons: [
        DefaultButton { visible: !scene.asks; text: Tr.text("personaljackpot.faq"); onClicked: scene.asks = true },
        DefaultButton { kind: DefaultButton.Primary; text: Tr.text(scene.asks ? "personaljackpot.back" : "div.got_it"); onClicked: scene.goBack() }
    ]

    Repeater {
        model: scene.asks ? [] : ["slots", "numbers", "wheel", "prize"]

        Plate {
            id: step
            required property string modelData
            required property int index

            look: "row"
            width: parent.width
            height: Math.max(88, words.height + 24)

            SkinableImage { x: 16; anchors.verticalCenter: parent.verticalCenter; width: 68; height: 68; address: ["personaljackpot/icon", "personaljackpot/balls/glow", "icons/wheel", "icons/chips"][step.index] }
            Paragraph { id: words; x: 102; width: parent.width - x - 20; anchors.verticalCenter: parent.verticalCenter; text: Tr.text("personaljackpot.info_" + step.modelData); color: Ink.main; font.pixelSize: Theme.size.tile }
        }
    }
    Repeater {
        model: scene.asks ? 5 : 0

        Column {
            id: answer
            required property int index

            width: parent.width
            spacing: 4

            Headline { width: parent.width; text: Tr.text("personaljackpot.question_" + (answer.index + 1)); font.pixelSize: Theme.size.tile; color: Ink.value }
            Paragraph { width: parent.width; text: Tr.text("personaljackpot.answer_" + (answer.index + 1)) }
        }
    }
}
