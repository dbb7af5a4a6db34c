pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// A thick book with its count and badges. What stands inside lies on its cover. The history has many of them, so it
/// makes little that it doesn't show.
TapPlate {
    id: cover

    default property alias contents: front.data
    property cardBook record
    property bool badges: true
    readonly property var colors: AssetManager.palette("symbols")
    /// A cover without a picture.
    readonly property bool bare: picture.hasFailed || record.coverUrl === ""
    readonly property var marks: {
        const marks = [];
        if (record.hasNewCards)
            marks.push("symbols.new");
        if (record.hasHighBetSizeCards)
            marks.push("symbols.better");
        return marks;
    }

    signal clicked

    look: ""
    implicitWidth: 200
    implicitHeight: 268
    onTapped: {
        if (pulse.running)
            return;
        pulse.start();
        clicked();
    }

    Accessible.role: Accessible.Button
    Accessible.name: record.title
    Accessible.onPressAction: cover.click()

    SequentialAnimation {
        id: pulse
        NumberAnimation { target: body; property: "scale"; to: 1.12; duration: 100; easing.type: Easing.OutQuad }
        NumberAnimation { target: body; property: "scale"; to: 1; duration: 100; easing.type: Easing.InQuad }
    }
    Item {
        id: body
        width: 200
        height: 268
        scale: cover.width / 200
        transformOrigin: Item.TopLeft

        SkinableImage { x: -12; y: -8; address: "symbols/book" }
        SkinableImage {
            address: cover.bare ? "symbols/book front" : ""

            Caption {
                x: 36
                y: 20
                width: 136
                text: cover.bare ? cover.record.title : ""
                size: 24
                family: Theme.font.display
                color: cover.colors.main
            }
        }
        RemoteImage { id: picture; width: 186; height: 252; url: cover.record.coverUrl; fills: true; radius: 12 }
        Item { id: front }
        Plate {
            visible: !cover.record.isUpcoming && cover.width > 120 // smaller, nobody could read it
            look: "pill"
            x: 100 - width / 2
            y: 227
            width: count.implicitWidth + 26
            height: 29

            Caption {
                id: count
                anchors.centerIn: parent
                text: cover.record.countText
                size: 20
                family: Theme.font.display
                color: Ink.main
            }
        }
        Tick { visible: cover.badges && cover.record.isCompleted; x: 164; y: -12; width: 44; height: 44 }
        Repeater {
            model: cover.badges ? cover.marks : []

            Badge {
                required property string modelData
                required property int index

                x: -8
                y: index === 0 ? -10 : 148
                size: 18
                kind: modelData === "symbols.new" ? Badge.New : Badge.Best
                text: Theme.buttonText(Tr.text(modelData))
            }
        }
    }
}
