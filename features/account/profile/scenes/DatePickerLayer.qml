import QtQuick
import Casino.Profile
import Casino.Ui

/// Three drums for a birthday. It closes with the day, written as it was given.
PopupScene {
    id: scene

    title: Tr.text("profile.birthday")
    ornaments: SkinableImage { x: 330; y: -52; width: 132; height: 132; rotation: 8; address: "profile/cake" }
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("profile.confirm")
        onClicked: {
            forceActiveFocus(); // what is being typed counts
            scene.closeScene(picked.date);
        }
    }

    Row {
        id: row

        readonly property real share: (width - 2 * spacing) / 3.3

        width: parent.width
        spacing: Theme.space.tile

        DateDrums { id: picked; date: String(scene.parameter.currentDate ?? "") }
        DateEntry { width: row.share; drums: picked; part: DateDrums.Day; name: Tr.text("profile.day") }
        DateEntry { width: row.share; drums: picked; part: DateDrums.Month; name: Tr.text("profile.month") }
        DateEntry { width: row.share * 1.3; drums: picked; part: DateDrums.Year; name: Tr.text("profile.year") }
    }
}
