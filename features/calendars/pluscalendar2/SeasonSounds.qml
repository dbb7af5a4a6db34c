import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// What the main screens play when other screens come and go.
Item {
    id: sounds

    property bool opens: false

    function play(track: string) {
        jukebox.playTrack(track);
    }

    Component.onCompleted: if (opens) play("Appear")

    Jukebox {
        id: jukebox
        associatedFeature: PlusCalendar2.name

        Track { name: "Appear"; address: "pluscalendar2/sound/appear" }
        Track { name: "Disappear"; address: "pluscalendar2/sound/disappear" }
        Track { name: "Booster Appear"; address: "pluscalendar2/sound/booster-appear" }
    }
    Connections {
        target: PlusCalendar2

        function onChildrenSceneOpened() {
            sounds.play("Appear");
        }
        function onChildrenSceneClosed() {
            sounds.play("Disappear");
        }
    }
}
