import QtQuick
import Casino.PersonalJackpot
import Casino.Ui

/// There is no number to draw with yet. When one comes, the wheel opens.
StagePopup {
    id: scene

    /// The time is over and the backend was asked: the number is on its way.
    property bool awaited: false

    function ask() {
        if (awaited)
            return;
        awaited = true;
        PersonalJackpot.reload();
    }
    function goOn() {
        if (PersonalJackpot.numbersCollected.length === 0)
            return;
        closeScene();
        PersonalJackpot.openWheel();
    }

    title: Tr.text("personaljackpot.no_numbers")
    text: Tr.text("personaljackpot.no_numbers_text")
    stage: "stages/sea"
    hero: "personaljackpot/crystal ball"
    buttons: DefaultButton { text: Tr.text("div.ok"); onClicked: scene.closeScene() }
    Component.onCompleted: if (!next.running) ask()

    Label {
        width: parent.width
        text: Tr.text(next.running ? "personaljackpot.next_number" : "personaljackpot.on_its_way")
        font.pixelSize: Theme.size.tile
    }
    TimeLeft { visible: next.running; height: 56; width: 220; text: next.text; size: Theme.size.title }
    BusyRing { visible: !next.running; width: 48; height: 48 }

    Countdown { id: next; until: PersonalJackpot.nextNumberAt; onEnded: scene.ask() }
    // The first answer may come a moment before the number, or not at all.
    Timer {
        interval: 5000
        repeat: true
        running: scene.awaited && !next.running
        onTriggered: {
            interval = Math.min(60000, 2 * interval);
            PersonalJackpot.reload();
        }
    }
    Connections {
        target: PersonalJackpot
        function onUpdated() { scene.goOn(); }
    }
}
