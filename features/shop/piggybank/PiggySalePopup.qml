import QtQuick
import Casino.PiggyBank
import Casino.Ui

/// Tells that the pig is on sale, and leads to it.
FeatureScene {
    id: scene

    readonly property string theme: PiggyBank.themeAt(address)

    backdrop: "piggybank/room " + theme
    apart: true
    drawingShift: narrower * 0.83
    title: Tr.text("piggybank.title")
    until: PiggyBank.pig.saleEnd
    Component.onCompleted: PiggyBank.beginVisit()
    world: [
        Pig { x: 566 - scene.drawingShift - width / 2; y: 504 - height; stage: 3; theme: scene.theme; onTapped: open.click() },
        Lettering {
            x: 566 - scene.narrower * 0.27 - width / 2
            y: 584
            width: Math.min(implicitWidth, 1000 - scene.narrower * 0.28)
            look: "gold"
            text: Theme.buttonText(Tr.text("piggybank.sale_" + scene.theme))
            size: 84
            arc: 0.06

            NumberAnimation on scale { from: 0.4; to: 1; duration: 460; easing.type: Easing.OutBack }
        },
        Panel {
            x: 916 - scene.narrower
            y: 160
            width: 340
            height: 372

            Glow { x: 20; y: -70; width: 300; height: 250; color: Theme.color.glowValue; opacity: 0.65 }
            SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; y: -66; width: 216; height: 216; address: "chips/5" }
            Paragraph {
                x: 24
                y: 158
                width: parent.width - 2 * x
                height: 96
                text: Tr.text("piggybank.sale_text")
                color: Ink.main
                font.pixelSize: Theme.size.title
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
            DefaultButton {
                id: open

                x: 22
                y: 272
                width: parent.width - 2 * x
                height: 78
                kind: DefaultButton.Primary
                text: Tr.text("piggybank.to_the_pig")
                onClicked: {
                    scene.closeSceneWithoutHistory();
                    PiggyBank.openMainScene();
                }
            }
        }
    ]
}
