import QtQuick
import Casino.PlusCalendar
import Casino.Ui

/// Collects a day, or what the pass adds to a day that is collected already.
DayPopup {
    id: scene

    title: Tr.text(PlusCalendar.key(isMissedReward ? "missed_title" : isGift ? "gift" : "day"), {number: stage})
    buttons: [
        DefaultButton {
            visible: scene.isMissedReward
            text: Tr.text(PlusCalendar.key("collect_all"))
            onClicked: {
                PlusCalendar.collectAll();
                scene.closeScene();
            }
        },
        DefaultButton {
            kind: DefaultButton.Primary
            text: Tr.text(PlusCalendar.key("collect"))
            follows: PlusCalendar.acting
            onClicked: {
                if (scene.isMissedReward)
                    PlusCalendar.collectPlus(scene.stage);
                else
                    PlusCalendar.collectFree(scene.stage);
                scene.closeScene();
            }
        }
    ]
}
