import QtQuick
import Casino.Ui

/// A screen of its own over the lobby or the game: title and close button above, its contents below.
Scene {
    id: scene

    default property alias contents: contents.data
    property string title
    /// The most that the title takes. A longer one shrinks.
    property real titleWidth: width * 0.4
    /// What stands between the title and the close button.
    property alias header: header.data
    /// For heirs: what stands in a row before the close button, and a world in place of the room and its bar.
    property alias tools: tools.data
    property alias ground: ground.data
    property bool inRoom: true
    /// The screen has a head, over which a skin may lay its bar. Without one the world reaches up to the edge.
    property bool headed: title !== "" || header.children.length > 0
    readonly property bool barred: inRoom || Theme.measure.worldBar && headed
    /// The letters of its title, for a head that writes it itself.
    readonly property string titleLook: barred ? "title" : "gold"
    property bool closable: true
    /// The button that the back key presses where nothing can be closed.
    property TapPlate answer

    /// What the close button and the back key do.
    function goBack() {
        closeScene();
    }
    /// The player is done here, and comes back to the fair if he has come from there.
    function finishVisit() {
        leftByPlayer = true;
        closeScene();
    }
    function pressBack() {
        leftByPlayer = true; // also with another goBack()
        goBack();
    }

    opacity: 0
    waiting: !scene.LoadGate.isOpen
    entered: false
    seeThrough: false // also when it is opened as a popup
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }

    Keys.onEscapePressed: closable ? pressBack() : answer?.click()
    Keys.onBackPressed: closable ? pressBack() : answer?.click()

    Scenery { anchors.fill: parent; visible: scene.inRoom }
    Rectangle { id: ground; anchors.fill: parent; enabled: !scene.waiting; color: scene.inRoom ? "transparent" : Theme.color.window }
    Item {
        id: screen
        enabled: !scene.waiting
        width: parent.width
        height: parent.height

        Item {
            id: contents
            x: Theme.space.edge + Stage.notch
            y: 92
            width: parent.width - 2 * x
            height: parent.height - y - Theme.space.edge
        }
        Plate {
            look: scene.barred ? "top bar" : ""
            width: parent.width
            height: Theme.measure.topBar

            Scenery {
                view: Scenery.TopBar
                visible: scene.barred
                width: parent.width
                height: 90
            }
            Lettering {
                id: lettering
                look: scene.titleLook
                text: Theme.buttonText(scene.title)
                size: Theme.size.screen
                x: Theme.space.edge + Stage.notch
                width: Math.min(implicitWidth, scene.titleWidth)
                anchors.verticalCenter: parent.verticalCenter
            }
            Item {
                id: header
                anchors {
                    left: lettering.right
                    right: tools.width > 0 ? tools.left : close.left
                    leftMargin: Theme.space.group
                    rightMargin: Theme.space.card
                }
                height: Theme.measure.topBar
            }
            Row {
                id: tools
                anchors { right: close.left; rightMargin: Theme.space.tile; top: close.top }
                spacing: Theme.space.tile
            }
            CloseButton {
                id: close
                visible: scene.closable
                x: parent.width - width - Theme.space.edge - Stage.notch
                y: 12
                onClicked: scene.pressBack()
            }
        }
    }
    ParallelAnimation {
        running: !scene.waiting
        onFinished: scene.entered = true
        OpacityAnimator { target: scene; from: 0; to: 1; duration: Theme.motion.screen; easing.type: Easing.OutCubic }
        XAnimator { target: screen; from: Theme.motion.screenShift; to: 0; duration: Theme.motion.screen; easing.type: Easing.OutCubic }
    }
}
