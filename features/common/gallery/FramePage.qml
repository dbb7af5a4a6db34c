pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// What stands around every game: the top bar, tiles of features, jackpots, a feature's panel, and rewards that fly to
/// their balance.
Item {
    id: page

    TopBar {
        width: parent.width
        buttons: IconButton { icon: "icons/messages"; badge: "3"; name: Words.say("Messages") }
    }
    Row {
        x: Theme.space.edge
        y: 100
        spacing: Theme.space.tile

        Repeater {
            model: [
                { title: Words.say("Wheel of the day"), line: Words.say("Turn it once"), picture: "icons/wheel", tone: TeaserTile.Rose },
                {
                    title: Words.say("Dino derby"),
                    line: Words.say("You are 3rd of 50"),
                    picture: "icons/trophy",
                    time: "02:14:33",
                    tone: TeaserTile.Sea
                },
                {
                    title: Words.say("Treasure voyage"),
                    line: Words.say("7 of 12 islands"),
                    picture: "icons/gem",
                    time: "1d 04h",
                    progress: 7 / 12,
                    label: "7 / 12",
                    tone: TeaserTile.Sky
                },
                {
                    title: Words.say("Club quest"),
                    line: Words.say("640 of 800 stars"),
                    picture: "icons/shining star",
                    progress: 0.8,
                    tone: TeaserTile.Violet
                }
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
                progressLabel: modelData.label ?? ""
            }
        }
    }
    Strip {
        x: Theme.space.edge
        y: 230
        width: 380
        spacing: Theme.space.tile

        TeaserTile {
            width: 112
            height: 140
            title: Words.say("Dino derby")
            brief: Words.say("3rd")
            time: "02:14:33"
            picture: "icons/trophy"
            progress: 0.7
        }
        TeaserTile {
            width: 112
            height: 140
            title: Words.say("Treasure voyage")
            brief: "7 / 12"
            time: "1d 04h"
            picture: "icons/gem"
            progress: 0.4
        }
        TeaserTile { width: 112; height: 140; title: "Bonus"; time: Words.say("Ready"); picture: "icons/gift"; badge: "1" }
    }
    JackpotSign { x: 420; y: 232; height: 62; game: "moon-owl" }
    JackpotFrame { x: 420; y: 308; digit: 28; game: "moon-owl" }
    TeaserRow { x: Theme.space.edge; y: 400; width: 612; beyond: 0 }
    Item {
        x: 960
        y: 224
        width: 296
        height: 472

        GameTeaserPanel {
            id: panel
            Component.onCompleted: activate()

            Headline { width: parent.width - panel.buttonsWidth; text: Words.say("Dino derby"); font.pixelSize: Theme.size.amount }
            TimeLeft { y: 52; text: "02:14:33"; size: Theme.size.text }
            SkinableSkeletonGraphic { y: 100; width: parent.width; height: 170; address: "icons/trophy"; startingAnimation: "idle" }
            Amount {
                y: 282
                width: parent.width
                text: "2,500,000"
                font.pixelSize: Theme.size.big
                horizontalAlignment: Text.AlignHCenter
            }
            ProgressBar { y: 346; width: parent.width; progress: 0.6; showPercent: true }
            DefaultButton { y: parent.height - height; width: parent.width; text: Words.say("Prizes") }
        }
    }
    DefaultButton {
        id: collect
        x: 420
        y: 580
        width: 240
        text: Words.say("Collect")
        kind: DefaultButton.Primary
        onClicked: fountain.play()
    }
    ParticleFlight {
        id: fountain
        anchors.fill: parent
        mode: ParticleFlight.Fountain
        points: [Qt.point(540, 580)]
        pictures: ["icons/chips", "icons/gem", "icons/star"]
        spawnCount: 60
        Component.onCompleted: play()
    }
}
