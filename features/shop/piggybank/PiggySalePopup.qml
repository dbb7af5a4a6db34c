import QtQuick
import Casino.PiggyBank
import Casino.Ui

/// Tells that the pig is on sale, and leads to it.
FeatureScene {
    id: scene

    readonly property string theme: PiggyBank.themeAt(address)

    backdrop: "piggybank/room " + theme
    title: Tr.text("piggybank.title")
    until: PiggyBank.pig.saleEnd
    Component.onCompleted: PiggyBank.beginVisit()
    world: [
        Pig { id: animal; x: 566 - width / 2; y: 504 - height; stage: 4; theme: scene.theme; onTapped: open.click() },
        Panel {
            x: 860
            y: 150
            width: 380
            height: 400

            SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; y: -56; width: 170; height: 170; address: "piggybank/hat " + scene.theme }
            Headline { x: 20; y: 126; width: parent.width - 2 * x; text: Tr.text("piggybank.sale_" + scene.theme); font.pixelSize: Theme.size.big; horizontalAlignment: Text.AlignHCenter }
            Paragraph { x: 20; y: 214; width: parent.width - 2 * x; text: Tr.text("piggybank.sale_text"); horizontalAlignment: Text.AlignHCenter }
            DefaultButton {
                id: open

                x: 28
                y: parent.height - height - 28
                width: parent.width - 2 * x
                height: Theme.measure.hero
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
