pragma ComponentBehavior: Bound

import QtQuick
import Casino.Digger
import Casino.Racing
import Casino.Ui

/// The excavation beside the game: between two digs, the field itself, and the diary of the last one.
RacePanel {
    id: panel

    property int before: DigView.Unset

    view: Digger.view
    online: Digger.online
    title: Tr.text("dinodigger.title")
    help: "dinodigger/scenes/infolayer"
    backdrop: "dinodigger/stage " + Math.max(1, Math.min(3, Digger.stage))
    swipes: false
    onViewChanged: {
        if (before === DigView.Pending && view === DigView.Playing)
            jukebox.playTrack("intro");
        before = view;
    }
    Component.onCompleted: {
        Digger.enter();
        before = view;
    }

    DigSounds { id: jukebox }
    DigHeader { visible: panel.view === DigView.Playing && Digger.playing; y: 60 }
    DigMap {
        visible: panel.view === DigView.Playing
        x: 44
        y: 134
        jukebox: jukebox
    }
    DigCards { visible: panel.view === DigView.Inactive }
    RacePage {
        visible: panel.view === DigView.Pending
        picture: "dinodigger/hero"
        pictureSize: 180
        title: Tr.text("dinodigger.pending")
        text: Tr.text("dinodigger.pending_text")
        BusyRing { anchors.horizontalCenter: parent.horizontalCenter; width: 56; height: 56 }
    }
    DigDiary { visible: panel.view === DigView.Reward; x: 30; y: 140; jukebox: jukebox }
    LiveWait { line: Digger.line; visible: panel.view === DigView.Unset || Digger.line.failed }
}
