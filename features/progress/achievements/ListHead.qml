pragma ComponentBehavior: Bound

import QtQuick
import Casino.Achievements
import Casino.Ui

/// Above a list: what it shows, the way back, and the filters and the order.
Item {
    id: head

    readonly property AchievementHall hall: Achievements.hall
    readonly property achievementCategory category: hall.category
    readonly property string view: Tr.named("achievements.category_" + hall.view, hall.view)
    readonly property var words: ["notstarted", "inprogress", "available", "unlocked"]

    height: 52

    Row {
        spacing: Theme.space.tile

        IconButton { visible: head.hall.inside; glyph: "back"; name: Tr.text("achievements.back"); onClicked: head.hall.goBack() }
        Plate {
            look: "pill plain"
            width: title.width + 44
            height: 52

            Headline {
                id: title
                anchors.centerIn: parent
                width: Math.min(implicitWidth, head.width * 0.4)
                text: head.hall.inside
                    ? `${head.view} / ${head.category.gameName || Tr.named(head.category.nameKey, head.category.word)}`
                    : head.view
                wrapMode: Text.NoWrap
                elide: Text.ElideRight
            }
        }
        Plate {
            visible: head.hall.hasTiles && head.hall.filters.length === 0
            look: "pill plain"
            width: sums.width + 36
            height: 52

            Row {
                id: sums
                anchors.centerIn: parent
                spacing: 6

                SkinableImage { width: 24; height: 24; address: "achievements/point" }
                Caption { height: 24; width: implicitWidth + 12; text: head.category.pointsText; size: 19; color: Ink.value }
                SkinableImage { width: 24; height: 24; address: "achievements/stage" }
                Caption { height: 24; text: head.category.stagesText; size: 17; family: Theme.font.text; color: Ink.soft }
            }
        }
        Repeater {
            model: head.hall.filters

            TapPlate {
                id: chip

                required property int modelData
                readonly property string name: Tr.text("achievements.filter_" + head.words[modelData])

                look: "pill value"
                width: label.width + 56
                height: 44
                y: 4
                onTapped: head.hall.removeFilter(modelData)

                Accessible.role: Accessible.Button
                Accessible.name: Tr.text("achievements.filter_remove", {name: name})
                Accessible.onPressAction: chip.click()

                Label { id: label; x: 18; anchors.verticalCenter: parent.verticalCenter; text: chip.name; font.pixelSize: Theme.size.small }
                Glyph {
                    name: "close"
                    color: Ink.main
                    x: chip.width - 30
                    anchors.verticalCenter: parent.verticalCenter
                    width: 14
                    height: 14
                }
            }
        }
    }
    Row {
        anchors.right: parent.right
        spacing: Theme.space.tile

        IconButton {
            icon: "achievements/filter"
            name: Tr.text("achievements.filter")
            badge: head.hall.filters.length || ""
            onClicked: ScenesManager.showPopupScene("achievements/scenes/filterscene")
        }
        IconButton {
            icon: "achievements/sort"
            name: Tr.text("achievements.sort")
            onClicked: ScenesManager.showPopupScene("achievements/scenes/sortscene")
        }
    }
}
