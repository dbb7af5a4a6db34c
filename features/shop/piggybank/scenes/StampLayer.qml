import QtQuick
import Casino.PiggyBank
import Casino.Ui

PopupScene {
    id: scene

    title: Tr.text("piggybank.stamp_card")
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.got_it"); onClicked: scene.closeScene() }

    StampCard { anchors.horizontalCenter: parent.horizontalCenter; stamps: PiggyBank.pig.stamps }
    Amount { width: parent.width; text: PiggyBank.pig.stamps + "/6"; horizontalAlignment: Text.AlignHCenter }
    Paragraph { width: parent.width; text: Tr.text("piggybank.stamp_text"); horizontalAlignment: Text.AlignHCenter }
}
