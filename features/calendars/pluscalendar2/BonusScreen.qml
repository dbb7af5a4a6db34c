import Casino.PlusCalendar2
import Casino.Ui
import QtQuick

/// The ground of the two screens of the season's bonus. A season without one has none.
SeasonScreen {
    id: scene

    readonly property seasonDay special: calendar.special
    readonly property string description: Tr.text("pluscalendar2.bonus_text", {date: Format.date(calendar.lastGoal)})

    heading: Tr.text("pluscalendar2.season_bonus")
    Component.onCompleted: {
        if (!calendar.exists || calendar.hasSpecial)
            return;
        console.warn("No special stage, SeasonBonusScene");
        closeScene();
    }
}
