import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// The plus gift of a door, which is booked already.
StagePopup {
    id: scene

    readonly property var gift: parameter.reward
    readonly property var contents: gift?.rewards?.length > 0 ? gift.rewards : [gift]

    needs: ["reward"]
    title: Tr.text("dbc_default.your_plus_gift")
    stage: `dailybonuscalendar${DailyBonusCalendar.theme.name}/stage`
    hero: "dailybonuscalendar/help/plus"
    ribbon: Tr.text("dbc_default.plus")
    light: 0.8
    rewards: contents
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("dbc_default.collect")
        onClicked: {
            scene.sendHome();
            scene.closeScene();
        }
    }
    Component.onCompleted: BonusSounds.play("showReward")
}
