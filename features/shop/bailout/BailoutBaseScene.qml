import QtQuick
import Casino.Bailout
import Casino.Ui

/// A calm sea, a lifebuoy that drifts in, and the free chips on their card.
FeatureScene {
    id: scene

    readonly property bailoutData bailout: Bailout.read(Object.assign({}, parameter.data))
    property string text
    /// Where the buoy and the gift stand in the world.
    property real buoyX: 400 - narrower / 2
    property real buoySize: 380
    property real giftX: 690 - narrower * 0.7
    property real giftWidth: 400
    property bool collected: false

    signal fountainEnded

    /// From that place of the world.
    function playFountain(x: real) {
        fountain.kill();
        fountain.points = [Qt.point((width - 1280 + narrower) / 2 + x, 560)];
        fountain.play();
        Sounds.playOneShot("sounds/sfx/win");
    }

    needs: ["data"]
    apart: true
    backdrop: "bailout/sea"
    header: Wallet { anchors { right: parent.right; verticalCenter: parent.verticalCenter } width: 260; canGetMore: false }
    Component.onCompleted: if (bailout.chipsText === "0") closeScene()
    world: [
        SkinableImage {
            id: buoy

            y: 590 - height
            width: scene.buoySize
            height: width
            address: "bailout/buoy"

            NumberAnimation on x { from: -600; to: scene.buoyX - buoy.width / 2; duration: 1400; easing.type: Easing.OutCubic }
            SequentialAnimation on rotation {
                loops: Animation.Infinite

                NumberAnimation { from: -3; to: 3; duration: 1800; easing.type: Easing.InOutSine }
                NumberAnimation { from: 3; to: -3; duration: 1800; easing.type: Easing.InOutSine }
            }
        },
        SkinableImage {
            x: scene.buoyX - width / 2
            y: 590 - scene.buoySize * 0.2
            width: scene.buoySize * 1.5
            height: width * 0.24
            address: "bailout/ripples"
        },
        Panel {
            x: scene.giftX
            y: 116
            width: scene.giftWidth
            height: 560

            Paragraph {
                x: Theme.space.edge
                y: Theme.space.edge
                width: parent.width - 2 * x
                text: scene.text
                font.pixelSize: Theme.size.tile
                horizontalAlignment: Text.AlignHCenter
            }
            Glow { anchors.centerIn: pile; width: parent.width; height: 300; color: Theme.color.art; opacity: 0.6 }
            SkinableImage {
                id: pile
                anchors.horizontalCenter: parent.horizontalCenter
                y: 120
                width: 240
                height: 240
                address: "chips/4"
            }
            Amount {
                x: Theme.space.inner
                y: 366
                width: parent.width - 2 * x
                text: Tr.text("bailout.free_chips", {amount: scene.bailout.chipsText})
                font.pixelSize: Theme.size.big
                horizontalAlignment: Text.AlignHCenter
            }
            DefaultButton {
                id: button

                visible: !scene.collected
                x: 28
                y: parent.height - height - 28
                width: parent.width - 2 * x
                height: Theme.measure.hero
                kind: DefaultButton.Done
                text: Tr.text("bailout.collect")
                follows: Bailout.collecting
                onClicked: Bailout.collect()
            }
            TakenTick { anchors.centerIn: button; visible: scene.collected; name: Tr.text("bailout.collected") }
        }
    ]

    Connections {
        target: Bailout.collecting

        function onSucceeded() {
            scene.collected = true;
            scene.playFountain(scene.giftX + scene.giftWidth / 2);
        }
    }
    ParticleFlight {
        id: fountain

        parent: scene
        anchors.fill: parent
        mode: ParticleFlight.Fountain
        reach: Qt.size(900, 520)
        pictures: ["icons/chips"]
        size: 64
        spawnCount: 44
        interval: 25
        shortest: 1200
        longest: 1600
        onCompleted: scene.fountainEnded()
    }
}
