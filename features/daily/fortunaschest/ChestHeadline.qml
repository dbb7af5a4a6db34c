import QtQuick
import Casino.FortunasChest
import Casino.Ui

/// The title, which gives way to what there is to do, and comes back while the dearer chests are shown.
Item {
    id: headline

    /// The dearer chests are shown.
    property bool upgrading: false
    readonly property bool titled: upgrading || greeting.running
    property string titleLook
    property int hideTitleAfter: 3000
    property int transitionSpeed: 1000

    Lettering {
        x: -Theme.space.group
        look: headline.titleLook
        text: Theme.buttonText(Tr.text("fortuna.title"))
        size: Theme.size.screen
        width: Math.min(implicitWidth, headline.width)
        anchors.verticalCenter: parent.verticalCenter
        visible: opacity > 0
        opacity: headline.titled ? 1 : 0
        transform: Scale {
            origin.y: headline.height / 2
            yScale: headline.titled ? 1 : 0

            Behavior on yScale { NumberAnimation { duration: headline.transitionSpeed; easing.type: Easing.InOutQuad } }
        }

        Behavior on opacity { NumberAnimation { duration: headline.transitionSpeed } }
    }
    Headline {
        x: -Theme.space.group
        width: headline.width
        height: headline.height
        verticalAlignment: Text.AlignVCenter
        text: FortunasChest.controls.free ? Tr.text("fortuna.ready")
            : FortunasChest.chest.completed ? Tr.text("fortuna.full")
            : Tr.text("fortuna.explanation", {amount: 3})
        color: Ink.main
        fontSizeMode: Text.Fit
        minimumPixelSize: Theme.size.text
        visible: opacity > 0
        opacity: headline.titled ? 0 : 1

        Behavior on opacity { NumberAnimation { duration: headline.transitionSpeed } }
    }
    Timer { id: greeting; interval: headline.hideTitleAfter; running: true }
}
