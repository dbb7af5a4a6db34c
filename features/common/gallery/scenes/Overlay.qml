pragma ComponentBehavior: Bound

import QtQuick
import Casino.Gallery
import Casino.Ui

OverlayScene {
    title: Words.say("Races")
    header: Tabs { model: [Words.say("Today"), Words.say("Prizes"), Words.say("Rules")]; y: 10 }

    Column {
        width: parent.width
        spacing: Theme.space.row
        Repeater {
            model: 7
            ListRow {
                required property int index

                width: parent?.width ?? 0
                place: index + 1
                name: ["Mira", "Theodor", "Nova"][index % 3]
                picture: "avatars/" + ["panda", "tiger", "fox"][index % 3]
                points: 8410 - index * 230
            }
        }
    }
}
