import QtQuick
import Casino.Profile
import Casino.Ui

/// Three drums for a birthday. It closes with the day, written as it was given.
StagePopup {
    id: scene

    title: Tr.text("profile.birthday")
    stage: "stages/rose"
    hero: "profile/cake"
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("profile.confirm")
        onClicked: {
            forceActiveFocus(); // what is being typed counts
            scene.closeScene(picked.date);
        }
    }

    DateDrums { id: picked; date: String(scene.parameter.currentDate ?? "") }
    Row {
        id: row

        readonly property real share: (width - 2 * spacing) / 3.4

        width: parent.width
        spacing: Theme.space.row

        DateEntry { width: row.share; drums: picked; part: DateDrums.Day; name: Tr.text("profile.day") }
        DateEntry { width: row.share; drums: picked; part: DateDrums.Month; name: Tr.text("profile.month") }
        DateEntry { width: row.share * 1.4; drums: picked; part: DateDrums.Year; name: Tr.text("profile.year") }
    }
}
