import QtQuick
import Casino.SpinBot
import Casino.Ui

/// What the bot is to play, and when it stops.
PopupScene {
    id: scene

    title: Tr.text("spinbot.settings")
    panelWidth: 840
    exitAnimation: null
    Component.onCompleted: SpinBot.prepare()

    buttons: DefaultButton {
        kind: DefaultButton.Primary
        costs: true
        text: Tr.text("spinbot.start")
        disabled: SpinBot.loading.state !== Loading.Ready || SpinBot.status.active
        onClicked: {
            SpinBot.startSpinBot();
            scene.closeScene();
            Sounds.playOneShot("sounds/sfx/ww_spin_stop", AudioChannels.SFX, 1, 1, "");
            Sounds.playOneShot("sounds/sfx/slot_pling", AudioChannels.SFX, 1, 1, "");
        }
    }

    LoadingView {
        width: parent.width
        height: 380
        loading: SpinBot.loading
        rows: false

        Column {
            width: parent.width
            spacing: Theme.space.row

            SpinBotPicker { title: Tr.text("spinbot.bet"); choice: SpinBot.bet }
            SpinBotPicker { title: Tr.text("spinbot.spins"); choice: SpinBot.spins; ofChips: false }
            SpinBotPicker { title: Tr.text("spinbot.stop_at"); choice: SpinBot.wallet; optional: true }
            Setting {
                width: parent.width
                height: 72
                text: Tr.text("spinbot.use_boosters")
                imageAddress: "icons/bolt"
                isOn: SpinBot.useBoosters
                onToggled: on => SpinBot.useBoosters = on
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Theme.space.group

                Label { height: 46; text: Tr.text("spinbot.wallet"); color: Ink.soft; verticalAlignment: Text.AlignVCenter }
                Wallet { canGetMore: false }
            }
        }
    }
}
