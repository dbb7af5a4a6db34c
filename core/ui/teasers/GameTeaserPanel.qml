import QtQuick
import Casino.Ui

/// What a feature shows beside a game while the player goes on playing. It stands at the right edge of its parent and
/// isn't there before it is activated. The game makes room for whatever width it is given.
TeaserView {
    id: panel

    default property alias contents: contents.data
    /// Address of its help screen; without one there is no help button.
    property alias help: helpButton.address
    property alias helpParameter: helpButton.parameter
    /// The panel opens its help itself, on helpWanted().
    property bool opensHelp: false
    /// Address of a drawing of the panel's proportions that lies behind the contents.
    property alias backdrop: backdrop.address
    /// Addresses of art from the content network that it can't do without.
    property alias packaged: art.addresses
    /// A placeholder stands in while it is loading; one that has failed closes.
    property bool loading: art.loading
    property bool failed: art.failed
    /// False where a finger that moves sideways means something else.
    property alias swipes: swipe.enabled
    /// What the buttons in the upper right corner take of the contents' width.
    readonly property real buttonsWidth: buttons.above ? 0 : buttons.width + Theme.space.row

    signal helpWanted
    signal opened
    signal closing
    signal closed

    function activate() {
        leaveTrace("Game Teaser Show");
        visible = true;
        entry.restart();
    }
    function close() {
        leaveTrace("Game Teaser Hide");
        entry.stop();
        closing();
        exit.restart();
    }

    look: panel.backdrop ? "on art" : "panel" // a panel below the drawing would shine through at its edges
    interactable: false
    visible: false
    width: 272
    height: parent?.height ?? 0
    transformOrigin: Item.TopRight
    // On a tablet the game has three quarters of the width, and the panel is as large as on a phone.
    readonly property bool small: (parent?.width ?? 1280) < 1200
    scale: small ? Math.min(0.75, 212 / width) : 1
    readonly property real spare: small ? parent.height - 152 - height * scale : 0 // above the row of tiles
    y: Math.max(0, (spare + (buttons.above ? buttons.head : 0)) / 2)
    x: (parent?.width ?? 0) - width - (small ? 12 : 0) + swipe.offset

    ArtDownload { id: art }
    SwipeAway { id: swipe; onSwiped: panel.close() }
    SkinableImage {
        id: backdrop
        anchors.fill: parent
    }
    Plate {
        id: contents
        look: panel.backdrop ? "on art" : ""
        anchors.fill: parent
        anchors.margins: Theme.space.inner
    }
    Row {
        id: buttons

        // A panel that has become small leaves room for them above it, in their real size.
        readonly property real head: Theme.measure.small + Theme.space.tile
        readonly property bool above: panel.spare > head

        x: panel.width - width - (above ? 0 : Theme.space.tile)
        y: above ? -height - Theme.space.tile / panel.scale : Theme.space.tile
        transformOrigin: Item.BottomRight
        scale: above ? 1 / panel.scale : 1
        spacing: Theme.space.tile

        HelpButton {
            id: helpButton
            visible: address !== "" || panel.opensHelp
            width: Theme.measure.small
            height: width
            touch: width + buttons.spacing
            onClicked: if (panel.opensHelp) panel.helpWanted()
        }
        CloseButton { width: Theme.measure.small; height: width; touch: width + buttons.spacing; onClicked: panel.close() }
    }
    ParallelAnimation {
        id: entry
        onFinished: panel.opened()
        OpacityAnimator { target: panel; from: 0; to: 1; duration: Theme.motion.screen }
        XAnimator {
            target: contents
            from: Theme.motion.screenShift
            to: Theme.space.inner
            duration: Theme.motion.screen
            easing.type: Easing.OutCubic
        }
    }
    OpacityAnimator {
        id: exit
        target: panel
        to: 0
        duration: Theme.motion.popupOut
        onFinished: {
            panel.visible = false;
            panel.closed();
        }
    }
}
