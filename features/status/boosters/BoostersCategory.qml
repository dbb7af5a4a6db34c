pragma ComponentBehavior: Bound

import QtQuick
import Casino.Boosters
import Casino.Ui

/// A bench with the boosters of one kind, or with those of all kinds that share a row.
Item {
    id: row

    required property boosterRow record
    readonly property bool shared: record.type === ""
    readonly property int count: record.tiles.length
    /// How many of its tiles have popped in.
    property int entered: 0

    signal itemEntered

    /// Brings the first tile of that kind into sight; false when it has none.
    function reveal(type: string): bool {
        const place = record.placeOf(type);
        if (place > 0) {
            tiles.positionViewAtIndex(place, ListView.Center);
            entered = Math.max(entered, place - 4);
        }
        return place >= 0;
    }

    height: 272
    z: info.isOpen ? 1 : 0

    Timer {
        interval: Theme.motion.cardStep
        running: row.entered < row.count
        repeat: true
        onTriggered: {
            ++row.entered;
            row.itemEntered();
        }
    }
    SkinableImage { y: 193; address: "boosters/bench" }
    ListView {
        id: tiles
        anchors.fill: parent
        orientation: ListView.Horizontal
        leftMargin: Theme.space.edge
        rightMargin: Theme.space.edge + Stage.notch
        interactive: contentWidth + leftMargin + rightMargin > width
        // Where whole tiles, 164 wide with their gap, would fill the shelf, wider gaps cut the last one: more follow.
        spacing: Theme.space.card + (width % 164 < 40 ? 12 : 0)
        model: RecordModel { records: row.record.tiles }
        delegate: Item {
            id: place

            required property var record
            required property int index

            width: tile.width
            height: tiles.height
            z: tile.z + 1

            BoosterItemV2 {
                id: tile
                y: 35
                type: place.record.type
                multiplier: place.record.multiplier
                described: row.shared
                transformOrigin: Item.Bottom
                scale: place.index < row.entered ? 1 : 0

                Behavior on scale { NumberAnimation { duration: Theme.motion.popupIn; easing.type: Easing.OutBack } }
            }
        }
    }
    Row {
        x: Theme.space.edge + 4
        y: 3
        spacing: Theme.space.tile
        transform: Scale {
            origin.y: 15

            NumberAnimation on yScale { from: 0; to: 1; duration: 500; easing.type: Easing.OutBack }
        }

        Headline {
            id: title
            text: Tr.text(row.shared ? "boosterinventoryv2.misc_categorie" : Boosters.nameKey(row.record.type))
            color: AssetManager.color("boosters/palette/owned")
        }
        BoosterInfo {
            id: info
            name: title.text
            text: row.shared ? "" : Tr.text(Boosters.descriptionKey(row.record.type))
            bubbleX: -120
        }
    }
}
