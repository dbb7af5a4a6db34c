pragma ComponentBehavior: Bound

import QtQuick
import Casino.FortunasChest
import Casino.Ui

PopupScene {
    id: scene

    title: Tr.text("fortuna.faq")
    panelWidth: 760
    spacing: Theme.space.row
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.got_it"); onClicked: scene.closeScene() }

    Repeater {
        model: FortunasChest.tutorialFinished ? ["tasks", "open", "swap", "upgrade", "golden"] : ["tasks", "open", "upgrade", "golden"]

        FaqElement {
            required property string modelData

            question: Tr.text("fortuna.faq_" + modelData)
            answer: Tr.text("fortuna.faq_" + modelData + "_answer")
        }
    }
}
