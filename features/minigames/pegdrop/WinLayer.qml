import QtQuick
import Casino.PegDrop
import Casino.Ui

/// What the drop has brought.
Item {
    id: layer

    property bool risk: false
    /// Less than was staked is no reason to cheer.
    property bool lost: false

    function showWin(amount: real) {
        lost = risk && amount < PegDrop.stake;
        sum.run(0, amount);
        appear.restart();
    }

    width: 648
    height: 600

    Rectangle { width: parent.width; height: 510; radius: 10; color: AssetManager.color("zudezuziv/palette/shade") }
    Rays { x: -26; y: -120; width: 700; height: 700; opacity: 0.6 }
    Item {
        id: stage
        anchors.fill: parent

        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 0
            address: layer.risk ? "zudezuziv/winlayer/win_bug_risk" : "zudezuziv/winlayer/win_bug_normal"
        }
        Lettering {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 222
            width: Math.min(implicitWidth, 560)
            look: layer.risk ? "gold" : "moon"
            size: 56
            arc: 0.08
            text: Theme.buttonText(Tr.text(layer.lost ? "zudezuziv.back" : "zudezuziv.fantastic"))
        }
        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 284
            address: layer.risk ? "zudezuziv/winlayer/winframe_risk" : "zudezuziv/winlayer/winframe_normal"
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 306
            spacing: Theme.space.tile

            SkinableImage { width: 76; height: 76; address: "icons/chips" }
            Lettering { anchors.verticalCenter: parent.verticalCenter; width: Math.min(implicitWidth, 500); size: 84; text: sum.text }
        }
        DefaultButton {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 418
            width: 340
            hero: true
            text: Tr.text("zudezuziv.continue")
            follows: PegDrop.renewing
            onClicked: PegDrop.renew()
        }
    }
    NumberTicker { id: sum; duration: 1000; easing.type: Easing.InQuad }
    ScaleAnimator { id: appear; target: stage; from: 0.5; to: 1; duration: 420; easing.type: Easing.OutBack }
}
