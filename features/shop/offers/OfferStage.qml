import QtQuick
import Casino.Offers
import Casino.Ui

/// Where offers stand: the covered screen, light in the colours of the template, and the time that is left. Its goods
/// have the coordinates of a screen of 1280 x 720.
Scene {
    id: stage

    default property alias goods: goods.data
    readonly property offerPage offer: NativeOffers.read(Object.assign({}, parameter.data))
    property offerTemplate look: NativeOffers.templateOf({})

    /// The time that is left stands in the upper corner, for the goods reach down to the edge.
    property bool tall: false

    needs: ["data"]
    waiting: !stage.LoadGate.isOpen
    exitAnimation: OpacityAnimator { target: stage; to: 0; duration: Theme.motion.popupOut }
    Component.onCompleted: {
        // The offer may have run out while it waited behind another popup.
        if (offer.points.length > 0 && (isNaN(offer.expiry) || countdown.running))
            NativeOffers.trackImpression(offer.id);
        else
            closeScene();
    }
    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    Cover { light: 0 }
    Rectangle { anchors.fill: parent; color: Theme.color.cover; opacity: stage.waiting ? 0 : 1 }
    Item {
        id: goods

        x: (parent.width - width) / 2
        width: 1280
        height: 720
        scale: Math.min(1, parent.width / width)
        opacity: stage.waiting ? 0 : 1
        enabled: !stage.waiting

        Glow { x: -210; y: -220; width: 1700; height: 1100; color: stage.look.far; opacity: 0.9 }
        Glow { x: 90; y: -50; width: 1100; height: 760; color: stage.look.near }
        Rays { x: -110; y: -440; width: 1500; height: 1500; color: stage.look.light; opacity: 0.6 }
        Confetti { width: 1280; height: 720; count: 60 }
    }
    TimeLeft {
        visible: countdown.running && !stage.waiting
        x: stage.tall ? Theme.space.edge + Stage.notch : (parent.width - width) / 2
        y: stage.tall ? 20 : 676
        size: Theme.size.tile
        text: Tr.text("div.ends_in", {time: countdown.text})
        urgent: countdown.left < 60

        Countdown { id: countdown; until: stage.offer.expiry; onEnded: stage.closeScene() }
    }
    CloseButton {
        visible: !stage.waiting
        x: parent.width - width - Theme.space.edge - Stage.notch
        y: 14
        onClicked: stage.closeScene()
    }
}
