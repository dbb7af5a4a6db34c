import QtQuick
import Casino.Ui

/// A dialog: a panel over the covered screen, grown out of the place that was tapped. What stands in it is laid out
/// from top to bottom; the panel takes its height, up to that of the screen, then the middle scrolls.
Scene {
    id: scene

    default property alias contents: column.data
    property string title
    /// Address of a picture that stands out at the top, in place of the title.
    property string picture
    /// Buttons stay in place while the contents scroll; the main one comes last.
    property alias buttons: footer.data
    /// Without a close button the player has to answer: see takeFirstButton().
    property bool closable: true
    /// The popup comes by itself and asks for nothing. Over a game it goes by itself, too: the rounds rest behind it.
    /// Not while the player has opened something else there: he may not even see it.
    property bool passing: false
    property alias panelWidth: panel.width
    property alias spacing: column.spacing
    property alias light: cover.light

    /// For heirs: a height that doesn't follow the contents, what lies freely on the panel, and the room it takes from
    /// the left of the contents and of the buttons.
    property real panelHeight: 0
    property alias ornaments: ornaments.data
    property real inset: 0
    property real buttonInset: 0
    property alias buttonHeight: footer.bigHeight
    /// How high the contents can be before they scroll.
    readonly property real room: (panelHeight || 696 - panel.overhang) - middle.y - panel.footerHeight - Theme.space.edge

    /// What the close button and the back key do.
    function goBack() {
        closeScene();
    }

    /// What the back key does without a close button: it takes the first button, which commits to nothing, or the only
    /// one of a message.
    function takeFirstButton() {
        Array.from(footer.buttons).find(
            button => button instanceof DefaultButton && !button.disabled && button.kind !== DefaultButton.Danger
        )?.click();
    }

    waiting: !scene.LoadGate.isOpen

    Keys.onEscapePressed: closable ? goBack() : takeFirstButton()
    Keys.onBackPressed: closable ? goBack() : takeFirstButton()

    exitAnimation: ParallelAnimation {
        OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut; easing.type: Easing.InQuad }
        ScaleAnimator { target: panel; to: Theme.motion.popupTo; duration: Theme.motion.popupOut; easing.type: Easing.InQuad }
    }

    Timer {
        interval: 6000
        running: scene.passing && scene.alone && !scene.waiting && BaseScenes.state === BaseScenes.Playing
        onTriggered: scene.closeScene()
    }
    Cover { id: cover }

    Panel {
        id: panel

        readonly property point origin: Stage.lastTouch
        readonly property real footerHeight: footer.height > 0 ? footer.height + 28 : 0
        readonly property real overhang: Math.max(Theme.measure.popupTop, scene.picture ? 42 : 0)

        opacity: scene.waiting ? 0 : 1
        enabled: !scene.waiting // nobody buys with a button that can't be seen yet
        width: 560
        height: scene.panelHeight || middle.y + middle.height + footerHeight + Theme.space.edge + 4
        x: (scene.width - width) / 2
        y: Math.max(12 + overhang, (scene.height - height + overhang) / 2)
        scale: Math.min(1, (scene.width - 24) / width) // on a tablet
        transform: Scale {
            id: growth
            origin.x: panel.origin.x - panel.x
            origin.y: panel.origin.y - panel.y
            yScale: xScale
        }

        NumberAnimation {
            target: growth
            property: "xScale"
            from: Theme.motion.popupFrom
            to: 1
            duration: Theme.motion.popupIn
            easing.type: Easing.OutBack
            running: !scene.waiting
        }
        Scenery {
            view: Scenery.PopupTop
            x: -14
            y: -Theme.measure.popupTop
            width: parent.width + 28
            height: 62
        }
        Glow {
            visible: scene.picture !== ""
            anchors.horizontalCenter: parent.horizontalCenter
            y: -74
            width: 420
            height: 300
            opacity: 0.6
        }
        SkinableImage {
            address: scene.picture
            anchors.horizontalCenter: parent.horizontalCenter
            y: -42
            width: 176
            height: 176
        }
        Item {
            id: ornaments
            anchors.fill: parent
        }
        Headline {
            id: headline
            visible: text
            text: scene.title
            font.pixelSize: Theme.size.popup
            x: middle.x
            y: Theme.space.edge
            width: middle.width - (close.visible ? close.width + Theme.space.tile : 0)
        }
        Flickable {
            id: middle
            x: Theme.space.edge + scene.inset
            y: scene.picture ? 148 : headline.visible ? headline.y + headline.height + Theme.space.inner : Theme.space.edge
            width: panel.width - x - Theme.space.edge
            height: scene.panelHeight ? scene.room : Math.min(column.height, scene.room)
            contentHeight: column.height
            interactive: contentHeight > height + 1
            clip: interactive
            boundsBehavior: Flickable.StopAtBounds

            Column {
                id: column
                width: middle.width
                spacing: Theme.space.card
            }
        }
        ButtonRow {
            id: footer
            x: middle.x + scene.buttonInset
            y: middle.y + middle.height + 28
            width: middle.width - scene.buttonInset
        }
        CloseButton {
            id: close
            visible: scene.closable
            x: panel.width - width - 20
            y: 20
            onClicked: scene.goBack()
        }
    }
}
