import QtQuick
import Casino.BonusCalendar

/// Lets an item hop whenever the player has got more of the season's currency.
SequentialAnimation {
    id: hop

    required property Item target
    readonly property Connections news: Connections {
        target: DailyBonusCalendar
        function onCurrencyRose() {
            hop.restart();
        }
    }

    ScaleAnimator { target: hop.target; to: 1.18; duration: 140; easing.type: Easing.OutQuad }
    ScaleAnimator { target: hop.target; to: 1; duration: 420; easing.type: Easing.OutBounce }
}
