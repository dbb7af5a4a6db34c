import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// A chapter as a landmark of its world.
TapPlate {
    id: node

    required property worldStop stop

    readonly property chapterData chapter: stop.chapter
    readonly property bool closed: chapter.closed
    readonly property string pad: closed ? "waiting" : chapter.active ? "active" : chapter.kind

    objectName: "chapter " + stop.number
    visible: !chapter.hidden
    x: stop.place.x - width / 2
    y: stop.place.y - height * 0.62
    width: 120
    height: 130
    solid: true

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text(
        chapter.kind === "vault" ? "journey-worlds.chapter_vault" : "journey-worlds.chapter_number",
        {number: stop.number}
    )
    Accessible.onPressAction: node.click()

    Item {
        x: node.width / 2
        y: node.height * 0.62

        Glow {
            visible: node.chapter.active
            anchors.centerIn: parent
            width: 260
            height: 160
            color: AssetManager.color("journeyworlds/palette/" + (node.chapter.kind))
        }
        SkinableImage { address: "journeyworlds/world/pad " + node.pad; x: -width / 2; y: -height / 2 }
        Image {
            source: node.closed ? node.stop.waitingPicture : node.stop.picture
            width: node.chapter.active ? 118 : 100
            height: width
            x: -width / 2
            y: 14 - height
            asynchronous: true
            fillMode: Image.PreserveAspectFit
            verticalAlignment: Image.AlignBottom
        }
        StarBar {
            visible: !node.closed
            stars: node.stop.stars
            size: node.chapter.active ? 38 : 31
            x: -width / 2
            y: 14
        }
        SkinableImage { visible: node.closed; address: "journeyworlds/padlock"; x: -width / 2; y: 6 }
        Badge {
            text: node.chapter.plusChapter ? Tr.text("journey-worlds.plus") : ""
            kind: Badge.Rank
            size: Theme.size.small
            x: -width / 2
            y: node.closed ? 44 : 46
        }
        Tick { visible: node.chapter.done; width: 30; height: 30; x: 26; y: -62 }
        Badge { text: node.chapter.hasCollectables ? "!" : ""; size: Theme.size.small; x: 20; y: -56 }
    }
}
