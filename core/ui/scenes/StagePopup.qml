pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The small popup of a feature: a lit stage with the thing itself, then title, few words, what it brings, one button.
PopupScene {
    id: scene

    /// What stands between the words and the rewards.
    default property alias extras: extras.data
    property string text
    /// Addresses, from back to front: the stage (308 x 464), the thing on it, and what lies over both.
    property string stage: "stages/sun"
    property string hero
    property string front: "stages/sparkles"
    /// Items in the stage's coordinates, between the hero and the front.
    property alias actors: actors.data
    /// A word or two on a ribbon below the thing.
    property string ribbon
    /// What it brings: rewards as the backend sent them, or else {picture, text, amount, boosted}. More than four scroll.
    property var rewards: []
    property var perks: []
    /// Address of its help screen.
    property alias help: helpButton.address
    property alias helpParameter: helpButton.parameter
    /// What its button asks for, as the icon on it. The player sees how much of that he has.
    property string costs: Array.from(buttons).find(
        button => button instanceof DefaultButton && button.visible && button.kind === DefaultButton.Price
    )?.icon ?? ""

    /// Each reward flies from its tile to where it is kept.
    function sendHome() {
        for (let i = 0; i < rewardTiles.count; ++i)
            RewardFlights.send([rewardTiles.model[i]], rewardTiles.itemAt(i));
    }

    panelWidth: 780
    panelHeight: 488
    inset: 324
    buttonHeight: Theme.measure.hero
    buttonInset: help ? helpButton.width + Theme.space.card : 0
    light: 0.4
    ornaments: [
        SkinableImage {
            x: 12
            y: 12
            width: 308
            height: 464
            address: scene.stage

            SkinableImage { x: 24; y: 98; width: 260; height: 260; address: scene.hero }
            Item { id: actors; anchors.fill: parent }
            SkinableImage {
                x: 4
                y: scene.stage === "stages/chips" ? 316 : 356
                address: scene.ribbon ? "stages/ribbon" : ""

                Caption {
                    x: 56
                    y: 8
                    width: 188
                    height: 50
                    text: Theme.buttonText(scene.ribbon)
                    size: Theme.size.popup
                    color: AssetManager.color("stages/palette/ribbon")
                }
            }
            SkinableImage { x: -16; y: -80; width: 340; height: 560; address: scene.front }
        },
        HelpButton {
            id: helpButton
            x: scene.inset + Theme.space.edge
            y: scene.panelHeight - Theme.space.edge - height
            width: Theme.measure.hero
            height: width
            look: "secondary"
        }
    ]

    SlidingBalance {
        parent: scene
        visible: scene.costs === "icons/joker" || scene.costs === "icons/chips"
        jokers: scene.costs === "icons/joker"
    }
    Item {
        /// Nothing else stands there: they take the middle.
        readonly property bool alone: tiles.count === 0 && extras.height === 0

        visible: scene.text !== ""
        width: parent.width
        height: alone ? Math.max(words.height, scene.room) : words.height

        Paragraph {
            id: words
            y: (parent.height - height) / 2
            width: parent.width
            topPadding: 4
            text: scene.text
            font.pixelSize: parent.alone && text.length < 100 ? Theme.size.title : Theme.size.tile
        }
    }
    Column {
        id: extras
        width: parent.width
        spacing: Theme.space.tile
    }
    Grid {
        id: tiles

        readonly property int count: rewardTiles.count + perkTiles.count
        readonly property real tileWidth: (width - spacing * (columns - 1)) / columns
        /// Tiles give way to long words; a second row shows that there is one.
        readonly property real tileHeight: Math.max(116, Math.min(204, scene.room - y - (count > columns ? 44 : 0)))

        width: parent.width
        columns: Math.max(1, Math.min(4, count))
        spacing: Theme.space.tile

        Repeater {
            id: rewardTiles
            model: RewardHelper.of(scene.rewards)

            RewardTile {
                required property var modelData

                width: tiles.tileWidth
                height: tiles.tileHeight
                reward: modelData
            }
        }
        Repeater {
            id: perkTiles
            model: scene.perks

            RewardTile {
                required property var modelData

                width: tiles.tileWidth
                height: tiles.tileHeight
                picture: modelData.picture
                text: modelData.text ?? ""
                amount: modelData.amount ?? ""
                boosted: modelData.boosted ?? false
            }
        }
    }
}
