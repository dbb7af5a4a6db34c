pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// How a feature works: pictures with a line each, three to a page. It is opened as a popup.
PopupScene {
    id: scene

    /// Each {picture, text}; or {view, text} with the address of a view that takes the picture's place.
    property var steps: []
    /// The light behind the pictures: sun, violet, rose, sea, sky or forest.
    property string mood: "violet"
    /// The steps come one after the other, and say so.
    property bool numbered: true
    /// On the button that ends it.
    property string lastWord: Tr.text("div.got_it")
    /// On a second button, for whoever wants to know more.
    property string moreWord
    property int perPage: steps.length === 4 ? 2 : 3
    property int page: 0

    signal moreWanted

    readonly property int pageCount: Math.ceil(steps.length / perPage)
    readonly property bool onLastPage: page >= pageCount - 1

    function turnTo(wanted: int) {
        page = Math.max(0, Math.min(pageCount - 1, wanted));
    }

    /// For heirs: what comes after the last page.
    function finish() {
        closeScene();
    }

    title: Tr.text("div.how_it_works")
    panelWidth: Math.max(2, Math.min(perPage, steps.length)) * (280 + Theme.space.card) - Theme.space.card + 2 * Theme.space.edge
    spacing: Theme.space.row
    buttons: [
        DefaultButton { visible: scene.moreWord !== ""; text: scene.moreWord; onClicked: scene.moreWanted() },
        DefaultButton {
            kind: DefaultButton.Primary
            text: scene.onLastPage ? scene.lastWord : Tr.text("div.next")
            onClicked: scene.onLastPage ? scene.finish() : scene.turnTo(scene.page + 1)
        }
    ]

    Keys.onLeftPressed: turnTo(page - 1)
    Keys.onRightPressed: turnTo(page + 1)

    component Step: Column {
        id: step

        required property var modelData
        required property int index
        property int number

        width: 280
        spacing: Theme.space.tile

        SkinableImage {
            width: 280
            height: 220
            address: `stages/${scene.mood} card`

            SkinableImage { x: 20; y: 18; width: 240; height: 176; address: step.modelData.picture ?? "" }
            SkinablePrefab { anchors.centerIn: parent; address: step.modelData.view ?? "" }
            Plate {
                visible: scene.numbered
                look: "pill"
                x: 10
                y: 10
                width: 40
                height: 40

                Caption { anchors.fill: parent; text: step.number; size: Theme.size.title; color: Ink.main }
            }
        }
        Paragraph {
            x: 8
            width: step.width - 2 * x
            text: step.modelData.text
            color: Ink.main
            font.pixelSize: Theme.size.tile
            horizontalAlignment: Text.AlignHCenter
        }
    }

    Item {
        id: pages
        width: parent.width
        height: strip.y + strip.height
        clip: scene.pageCount > 1

        Swipe { id: swipe; onSwiped: step => scene.turnTo(scene.page + step) }
        Row {
            id: strip
            x: swipe.way - scene.page * (pages.width + spacing)
            y: Theme.space.row
            spacing: Theme.space.card

            Behavior on x {
                enabled: !swipe.active
                NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutCubic }
            }
            Repeater {
                model: scene.pageCount

                Item {
                    id: sheet

                    required property int index
                    readonly property int first: index * scene.perPage

                    width: pages.width
                    height: row.height

                    Row {
                        id: row
                        anchors.horizontalCenter: parent.horizontalCenter
                        spacing: Theme.space.card

                        Repeater {
                            model: scene.steps.slice(sheet.first, sheet.first + scene.perPage)

                            Step { number: sheet.first + index + 1 }
                        }
                    }
                }
            }
        }
    }
    PageDots {
        visible: count > 1
        anchors.horizontalCenter: parent.horizontalCenter
        count: scene.pageCount
        current: scene.page
        onChosen: page => scene.turnTo(page)
    }
}
