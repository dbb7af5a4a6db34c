import QtQuick
import Casino.GameList
import Casino.Ui
import Casino.XmasGift

/// A golden game rises from its parcel.
FeatureScene {
    id: scene

    readonly property string game: parameter.game ?? ""

    needs: ["xmasGiftData"]
    backdrop: "xmasgift/wood"
    needed: 1060
    middle: 715
    Component.onCompleted: if (game === "" || icon.info.title === "") closeScene()
    onEnteredChanged: {
        if (entered) {
            rising.start();
            bells.play();
        }
    }

    world: [
        Rays { x: 360 - 480; y: 320 - 480; width: 960; height: 960 },
        Item {
            id: tile
            x: 250
            y: 400
            width: 220
            height: 262
            opacity: 0

            Plate { look: "golden tile"; anchors.fill: parent; anchors.margins: -5 }
            SimpleGameIcon { id: icon; anchors.fill: parent; game: scene.game; interactable: false }
        },
        SkinableImage { id: parcel; x: 190; y: 400; address: "xmasgift/parcel" },
        Lettering {
            x: 600
            y: 150
            width: Math.min(implicitWidth, 620)
            text: Theme.buttonText(Tr.text("xmasgift.title"))
            look: "gold"
            size: 76
        },
        Headline {
            x: 604
            y: 262
            width: 600
            text: icon.info.title
            color: AssetManager.color("xmasgift/palette/gold")
            font.pixelSize: Theme.size.screen
        },
        Paragraph {
            x: 604
            y: 332
            width: 600
            text: Tr.text("xmasgift.text")
            color: AssetManager.color("xmasgift/palette/snow")
            font.pixelSize: Theme.size.title
        },
        DefaultButton {
            x: 604
            y: 500
            width: Math.max(380, implicitWidth)
            hero: true
            text: Tr.text("xmasgift.collect")
            follows: XmasGift.claiming
            onClicked: XmasGift.claim()
        }
    ]

    SkinableAudioInjector { id: bells; address: "xmasgift/bells"; feature: XmasGift.name }
    SequentialAnimation {
        id: rising

        NumberAnimation { target: parcel; property: "scale"; from: 0.7; to: 1; duration: 350; easing.type: Easing.OutBack }
        ParallelAnimation {
            NumberAnimation { target: tile; property: "opacity"; to: 1; duration: 200 }
            NumberAnimation { target: tile; property: "y"; from: 400; to: 176; duration: 1100; easing.type: Easing.OutBack }
            NumberAnimation { target: tile; property: "rotation"; from: -14; to: -4; duration: 1100; easing.type: Easing.OutBack }
        }
    }
}
