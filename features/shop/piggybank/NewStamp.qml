import QtQuick
import Casino.PiggyBank
import Casino.Ui

/// The stamp for a paid crack thuds on the card.
StampCard {
    id: card

    property alias running: stamping.running

    signal finished

    stamps: PiggyBank.pig.stamps
    pressing: true

    SequentialAnimation {
        id: stamping

        NumberAnimation { target: card; property: "scale"; from: 0.4; to: 1; duration: 350; easing.type: Easing.OutBack }
        PauseAnimation { duration: 300 }
        ScriptAction { script: { card.pressing = false; Sounds.playOneShot("piggybank/audio/stamp"); } }
        NumberAnimation { target: card; property: "lastScale"; from: 3; to: 1; duration: 180; easing.type: Easing.InQuad }
        NumberAnimation { target: card; property: "rotation"; from: -3; to: 0; duration: 240; easing.type: Easing.OutBounce }
        PauseAnimation { duration: 1300 }
        ScriptAction { script: Sounds.playOneShot("piggybank/audio/stamp_card_fade_out") }
        NumberAnimation { target: card; property: "opacity"; to: 0; duration: 300 }
        ScriptAction { script: card.finished() }
    }
}
