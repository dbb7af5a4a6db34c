import QtQuick
import Casino.BonusCalendar

/// Lets an item hop whenever the player has more of the season's currency than ever since it is here. What was spent
/// comes back quietly.
SequentialAnimation {
    id: hop

    required property Item target
    property real most: 0
    readonly property Connections news: Connections {
        target: DailyBonusCalendar
        function onUpdated() {
            if (DailyBonusCalendar.balance <= hop.most)
                return;
            hop.most = DailyBonusCalendar.balance;
            hop.restart();
        }
    }

    Component.onCompleted: most = DailyBonusCalendar.balance

    ScaleAnimator { target: hop.target; to: 1.18; duration: 140; easing.type: Easing.OutQuad }
    ScaleAnimator { target: hop.target; to: 1; duration: 420; easing.type: Easing.OutBounce }
}
