import QtQuick
import Casino.DailyCommon
import Casino.Ui
import Casino.XmasLottery

/// The sleigh brings the prize. It closes by itself.
FeatureScene {
    id: scene

    property real timeBeforeClose: 3

    backdrop: "xmaslottery/night"
    needed: 1000
    middle: 600
    onClosing: XmasLottery.endWin()
    onEnteredChanged: if (entered) story.start()

    world: [
        Rays {
            id: beams
            x: 640 - 600
            y: 340 - 600
            width: 1200
            height: 1200
            opacity: 0
            visible: opacity > 0
        },
        SkinableImage { id: sleigh; x: -420; y: 120; width: 380; height: 240; address: "xmaslottery/sleigh" },
        SkinableImage { id: parcel; x: 540; y: -220; width: 200; height: 200; address: "icons/gift" },
        Item {
            id: prize
            width: 1280
            height: 720
            opacity: 0

            Lettering {
                x: 640 - width / 2
                y: 92
                text: Theme.buttonText(Tr.text("xmaslottery.won"))
                look: "gold"
                size: 96
                width: Math.min(implicitWidth, 1100)
            }
            SkinableImage { id: suitcase; x: 440; y: 252; width: 400; height: 358; address: "xmaslottery/suitcase" }
            SkyNote { x: 640 - width / 2; y: 206; text: Tr.text("xmaslottery.won_text") }
        },
        Confetti { id: confetti; width: 1280; height: 720; visible: prize.opacity > 0 }
    ]

    SkinableAudioInjector { id: bells; address: "xmaslottery/bells"; feature: XmasLottery.name }
    SequentialAnimation {
        id: story

        ScriptAction { script: bells.play() }
        ParallelAnimation {
            NumberAnimation { target: sleigh; property: "x"; from: -420; to: 1500; duration: 2400; easing.type: Easing.InOutSine }
            SequentialAnimation {
                NumberAnimation { target: sleigh; property: "y"; from: 190; to: 90; duration: 1200; easing.type: Easing.InOutSine }
                NumberAnimation { target: sleigh; property: "y"; to: 20; duration: 1200; easing.type: Easing.InOutSine }
            }
            SequentialAnimation {
                PauseAnimation { duration: 1100 }
                NumberAnimation { target: parcel; property: "y"; from: 170; to: 330; duration: 900; easing.type: Easing.OutBounce }
            }
        }
        ParallelAnimation {
            NumberAnimation { target: parcel; property: "scale"; to: 1.6; duration: 250 }
            NumberAnimation { target: parcel; property: "opacity"; to: 0; duration: 250 }
            NumberAnimation { target: beams; property: "opacity"; to: 0.9; duration: 400 }
            NumberAnimation { target: prize; property: "opacity"; to: 1; duration: 250 }
            NumberAnimation { target: suitcase; property: "scale"; from: 0.4; to: 1; duration: 600; easing.type: Easing.OutBack }
        }
        PauseAnimation { duration: (scene.timeBeforeClose + 0.5) * 1000 }
        ScriptAction { script: scene.finishVisit() }
    }
}
