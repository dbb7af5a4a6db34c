import QtQuick
import Casino.PersonalJackpot
import Casino.Ui

/// There is no number to draw with yet. When one comes, the wheel opens.
StagePopup {
    id: scene

    function goOn() {
        if (PersonalJackpot.numbersCollected.length === 0)
            return;
        closeScene();
        PersonalJackpot.openWheel();
    }

    title: Tr.text("personaljackpot.no_numbers")
    text: Tr.text("personaljackpot.no_numbers_text")
    stage: "personaljackpot/stage"
    hero: "personaljackpot/crystal ball"
    buttons: DefaultButton { text: Tr.text("div.ok"); onClicked: scene.closeScene() }

    Label { width: parent.width; text: Tr.text(next.running ? "personaljackpot.next_number" : "personaljackpot.on_its_way"); font.pixelSize: Theme.size.tile }
    TimeLeft { visible: next.running; height: 56; width: 220; text: next.text; size: Theme.size.title }
    BusyRing { visible: !next.running; width: 48; height: 48 }

    // The number may come a little late, and the news of it may get lost.
    Timer { interval: 10000; repeat: true; triggeredOnStart: true; running: !next.running; onTriggered: PersonalJackpot.reload() }
    Countdown { id: next; until: PersonalJackpot.nextNumberAt }
    Connections {
        target: PersonalJackpot
        function onUpdated() { scene.goOn(); }
    }
}
