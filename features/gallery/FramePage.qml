pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// What stands around every game: the top bar, tiles of features, and rewards that fly to their balance.
Item {
    id: page

    TopBar {
        width: parent.width
        buttons: [
            IconButton { icon: "icons/messages"; badge: "3"; name: "Messages" },
            IconButton { glyph: "menu"; name: "Menu" }
        ]
    }
    Row {
        x: Theme.space.edge
        y: 100
        spacing: Theme.space.tile

        Repeater {
            model: [
                { title: "Wheel of the day", line: "Turn it once", picture: "icons/wheel", tone: TeaserTile.Rose },
                { title: "Dino derby", line: "You are 3rd of 50", picture: "icons/trophy", time: "02:14:33", tone: TeaserTile.Sea },
                { title: "Treasure voyage", line: "7 of 12 islands", picture: "icons/gem", time: "1d 04h", tone: TeaserTile.Sky },
                { title: "Club quest", line: "640 of 800 stars", picture: "icons/shining star", progress: 0.8, tone: TeaserTile.Violet }
            ]
            TeaserTile {
                required property var modelData
                width: 299
                title: modelData.title
                line: modelData.line
                picture: modelData.picture
                tone: modelData.tone
                time: modelData.time ?? ""
                progress: modelData.progress ?? -1
            }
        }
    }
    Row {
        x: Theme.space.edge
        y: 230
        spacing: Theme.space.tile

        TeaserTile { width: 112; height: 140; title: "Dino derby"; brief: "3rd"; time: "02:14:33"; picture: "icons/trophy"; progress: 0.7 }
        TeaserTile { width: 112; height: 140; title: "Voyage"; brief: "7 / 12"; time: "1d 04h"; picture: "icons/gem"; progress: 0.4 }
        TeaserTile { width: 112; height: 140; title: "Bonus"; time: "Ready"; picture: "icons/gift"; badge: "1" }
    }
    DefaultButton {
        id: collect
        x: 640
        y: 560
        text: "Fly"
        kind: DefaultButton.Primary
        onClicked: fountain.play()
    }
    ParticleFlight {
        id: fountain
        anchors.fill: parent
        mode: ParticleFlight.Fountain
        points: [Qt.point(640, 560)]
        pictures: ["icons/chips", "icons/gem", "icons/star"]
        spawnCount: 60
        Component.onCompleted: play()
    }
}
