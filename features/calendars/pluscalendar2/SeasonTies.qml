import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// Ties a screen to its season: it doesn't open without one, goes with it, and lets the main screen hear it come and go.
Item {
    id: ties

    required property Scene scene
    required property SeasonCalendar calendar
    /// The close button of any screen closes this one as well.
    property bool closesWithAll: false
    property bool heard: true
    /// It shows what is the player's already: he sees it also when the season ends meanwhile.
    property bool outlivesSeason: false
    /// No offer interrupts it for a while.
    property bool keepsOffersAway: false

    Component.onCompleted: {
        scene.soundFeature = PlusCalendar2.name;
        if (!calendar.exists) {
            scene.closeScene();
            return;
        }
        if (keepsOffersAway)
            PlusCalendar2.blockOffers();
        if (heard)
            PlusCalendar2.childrenSceneOpened();
    }

    Connections {
        target: ties.scene

        function onClosing() {
            if (ties.keepsOffersAway)
                PlusCalendar2.unblockOffers();
            if (ties.heard)
                PlusCalendar2.childrenSceneClosed();
        }
    }
    Connections {
        target: ties.calendar

        function onEnded() {
            if (!ties.outlivesSeason)
                ties.scene.closeScene();
        }
    }
    Connections {
        target: ties.closesWithAll ? PlusCalendar2 : null

        function onCloseEventRequest() {
            if (ties.heard)
                ties.scene.closeSceneWithoutHistory(); // the overview would bring back the main screen
            else
                ties.scene.closeScene();
        }
    }
}
