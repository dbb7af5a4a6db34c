import QtQuick
import Casino.Ui

/// Bad news about the chain.
PopupScene {
    id: scene

    needs: ["slug"]
    closable: false
    picture: parameter.slug === "dailyLoginBonus.restart_forced_desc_no_joker" ? "icons/joker" : "dailyloginbonus/hourglass"
    buttons: DefaultButton {
        height: Theme.measure.big
        kind: DefaultButton.Primary
        text: Tr.text("div.ok")
        onClicked: scene.closeScene()
    }

    Headline {
        width: parent.width
        text: Tr.text("dailyLoginBonus.popup_title")
        font.pixelSize: Theme.size.popup
        horizontalAlignment: Text.AlignHCenter
    }
    Paragraph {
        width: parent.width
        text: Tr.text(String(scene.parameter.slug))
        font.pixelSize: Theme.size.tile
        horizontalAlignment: Text.AlignHCenter
    }
}
