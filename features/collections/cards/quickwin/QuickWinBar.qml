import QtQuick
import Casino.Cards
import Casino.Ui

/// How far spare cards have filled the hat, how many spins it holds, and the way to them.
TapPlate {
    id: bar

    look: "secondary"
    implicitWidth: 178
    implicitHeight: 52
    onTapped: ScenesManager.showPopupScene("symbols/scenes/quickwinslot")

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("symbols.quick_win") + " " + spins.text
    Accessible.onPressAction: bar.click()

    SkinableImage { x: 8; y: 5; width: 40; height: 40; address: "symbols/hat" }
    ProgressBar { x: 52; y: 18; width: spins.visible ? 72 : bar.width - 68; height: 15; progress: Symbols.status.quickWinProgress }
    Caption {
        id: spins
        visible: Symbols.status.quickWinAmount > 0
        x: 130
        y: 9
        width: Math.min(implicitWidth, 40)
        height: 32
        text: Symbols.status.quickWinAmount + "x"
        size: 22
        family: Theme.font.display
        color: Ink.value
    }
}
