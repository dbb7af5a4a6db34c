pragma ComponentBehavior: Bound

import QtQuick
import Casino.Gallery
import Casino.Ui

OverlayScene {
    id: scene
    title: Words.say("Races")
    header: Tabs { model: [Words.say("Today"), Words.say("Prizes"), Words.say("Rules")]; y: 10 }

    SideRail {
        id: rail
        lying: scene.width < 1280
        current: "chips"
        marked: ["jokers"]
        rooms: [
            {name: "chips", picture: "icons/chips", text: "div.chips"},
            {name: "jokers", picture: "icons/jokers", text: "div.close"}
        ]
        onChosen: name => current = name
    }
    Flickable {
        id: list
        x: rail.lying ? 0 : rail.width + Theme.space.card
        y: rail.lying ? rail.height + Theme.space.row : 0
        width: parent.width - x
        height: parent.height - y
        contentHeight: rows.height
        clip: true

        Column {
            id: rows
            width: parent.width - Theme.space.card
            spacing: Theme.space.row

            Repeater {
                model: 12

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
        ScrollMark { list: list }
    }
}
