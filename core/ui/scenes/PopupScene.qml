import QtQuick
import Casino.Ui

/// A dialog: a panel over the covered screen, grown out of the place that was tapped. What stands in it is laid out
/// from top to bottom; the panel takes its height.
Scene {
    id: scene

    default property alias contents: column.data
    property string title
    /// Without a close button the player has to answer.
    property bool closable: true
    property alias panelWidth: panel.width
    property alias spacing: column.spacing
    property alias light: cover.light

    Keys.onEscapePressed: if (closable) closeScene()
    Keys.onBackPressed: if (closable) closeScene()

    exitAnimation: ParallelAnimation {
        OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut; easing.type: Easing.InQuad }
        ScaleAnimator { target: panel; to: Theme.motion.popupTo; duration: Theme.motion.popupOut; easing.type: Easing.InQuad }
    }

    Cover { id: cover }

    Panel {
        id: panel

        readonly property point origin: Stage.lastTouch

        width: 560
        height: column.y + column.height + Theme.space.edge
        x: (scene.width - width) / 2
        y: Math.max(12, (scene.height - height) / 2)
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
            running: true
        }
        Headline {
            id: headline
            visible: text
            text: scene.title
            font.pixelSize: Theme.size.popup
            x: Theme.space.edge
            y: Theme.space.edge
            width: panel.width - 2 * x - (close.visible ? close.width : 0)
        }
        Column {
            id: column
            x: Theme.space.edge
            y: headline.visible ? headline.y + headline.height + Theme.space.inner : Theme.space.edge
            width: panel.width - 2 * x
            spacing: Theme.space.card
        }
        CloseButton {
            id: close
            visible: scene.closable
            x: panel.width - width - 20
            y: 20
            onClicked: scene.closeScene()
        }
    }
}
