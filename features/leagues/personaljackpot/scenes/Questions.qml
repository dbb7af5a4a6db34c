pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// What players ask about their lucky numbers.
PopupScene {
    id: scene

    title: Tr.text("personaljackpot.faq")
    panelWidth: 860
    spacing: Theme.space.row
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("personaljackpot.back"); onClicked: scene.closeScene() }

    Repeater {
        model: 5

        Plate {
            id: answer
            required property int index

            look: "row"
            width: parent.width
            height: words.height + 22

            Column {
                id: words
                x: 20
                y: 11
                width: parent.width - 2 * x

                Headline {
                    width: parent.width
                    text: Tr.text("personaljackpot.question_" + (answer.index + 1))
                    font.pixelSize: Theme.size.section
                    color: Ink.value
                }
                Paragraph {
                    width: parent.width
                    text: Tr.text("personaljackpot.answer_" + (answer.index + 1))
                    color: Ink.main
                    font.pixelSize: Theme.size.tile
                }
            }
        }
    }
}
