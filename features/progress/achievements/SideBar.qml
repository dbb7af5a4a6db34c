pragma ComponentBehavior: Bound

import QtQuick
import Casino.Achievements
import Casino.Ui

/// The views of the hall, from top to bottom, and the gem shop below them. It opens to show their names.
Item {
    id: bar

    readonly property var entries: [
        {view: "main", icon: "achievements/overview"}, {view: "general", icon: "achievements/images/icons/categories/general"},
        {
            view: "games-general",
            icon: "achievements/images/icons/categories/games-general"
        }, {view: "features", icon: "achievements/images/icons/categories/features"},
        {view: "games-specific", icon: "achievements/images/icons/categories/games-specific"}
    ]
    readonly property int current: entries.findIndex(entry => entry.view === Achievements.hall.view)
    property bool expanded: false

    width: (expanded ? 260 : 90) + Stage.notch
    height: 720

    component Entry: TapPlate {
        id: entry

        required property string name
        required property string icon
        property bool dot: false

        look: ""
        x: 9 + Stage.notch
        width: bar.width - x - 9
        height: 72

        Accessible.role: Accessible.Button
        Accessible.name: name
        Accessible.onPressAction: entry.click()

        SkinableImage { x: 11; y: 11; width: 50; height: 50; address: entry.icon }
        Plate { visible: entry.dot; look: "dot"; x: 54; y: 4; width: 16; height: 16 }
        NameLabel {
            visible: opacity > 0
            opacity: bar.expanded ? 1 : 0
            x: 72
            width: 164
            anchors.verticalCenter: parent.verticalCenter
            text: entry.name
            color: AssetManager.color("achievements/palette/light")
            font.family: Theme.font.display
            font.pixelSize: Theme.size.tile

            Behavior on opacity { NumberAnimation { duration: 300; easing.type: Easing.OutSine } }
        }
    }

    TapPlate {
        look: "bar"
        interactable: false
        solid: true
        width: 260 + Stage.notch
        height: parent.height
        x: bar.expanded ? 0 : -170

        Behavior on x { NumberAnimation { duration: 500; easing.type: Easing.OutQuad } }
    }
    IconButton {
        x: 19 + Stage.notch
        y: 12
        glyph: "menu"
        name: Tr.text("achievements.menu")
        onClicked: bar.expanded = !bar.expanded
    }
    Plate {
        look: "chosen"
        x: 9 + Stage.notch
        y: 104 + bar.current * 88
        width: 72
        height: 72

        Behavior on y { NumberAnimation { duration: 500; easing.type: Easing.OutCubic } }
        Rectangle { x: -13; y: 14; width: 9; height: 44; radius: 4; color: AssetManager.color("achievements/palette/light") }
    }
    Repeater {
        model: bar.entries

        Entry {
            required property var modelData
            required property int index

            name: Tr.text("achievements.category_" + modelData.view)
            icon: modelData.icon
            dot: Achievements.calling.includes(modelData.view)
            y: 104 + index * 88
            onTapped: Achievements.hall.show(modelData.view)
        }
    }
    Well { x: 9 + Stage.notch; y: 632; width: 72; height: 72 }
    Entry {
        name: Tr.text("achievements.shop")
        icon: "icons/gem"
        y: 632
        onTapped: ScenesManager.showPopupScene("achievements/scenes/shoppopupscene")
    }
}
