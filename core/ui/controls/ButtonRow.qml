import QtQuick
import Casino.Ui

/// The buttons of a popup, the main one last. Side by side while their texts fit, else one above the other with the
/// main one on top.
Item {
    id: row

    property real spacing: 16
    /// The buttons get this height, and a single one the whole width; with 0 they keep their own.
    property real bigHeight: 0

    implicitHeight: childrenRect.height

    readonly property var buttons: visibleChildren
    /// The widest text, measured as in a button of full height: stacked ones are lower, and would fit again.
    readonly property real wanted: {
        let widest = 0;
        for (let i = 0; i < buttons.length; ++i)
            widest = Math.max(widest, wantedBy(buttons[i]));
        return Math.round(widest);
    }
    readonly property bool stacked: buttons.length > 1 && wanted * 0.8 > (width - spacing * (buttons.length - 1)) / buttons.length

    // Heights change what the texts want, so this waits until that has been told to all.
    onStackedChanged: later.restart()
    onWantedChanged: later.restart()
    onWidthChanged: arrange()
    onButtonsChanged: arrange()
    Component.onCompleted: arrange()

    Timer { id: later; interval: 0; onTriggered: row.arrange() }

    function wantedBy(button: Item): real {
        return button.implicitWidth * (bigHeight > 0 && button.height > 0 ? bigHeight / button.height : 1);
    }

    function arrange() {
        const count = buttons.length;
        for (let i = 0; i < count && bigHeight > 0; ++i)
            buttons[i].height = stacked ? Theme.measure.button : bigHeight;
        if (count === 1) {
            buttons[0].width = bigHeight > 0 ? width : Math.min(width, Math.max(280, wanted));
            buttons[0].x = (width - buttons[0].width) / 2;
            buttons[0].y = 0;
            return;
        }
        const room = width - spacing * (count - 1);
        // The main button is wider than the others, unless one of those would have to break its words.
        let share = room / (count + 0.4);
        for (let i = 0; i < count - 1; ++i)
            share = Math.max(share, Math.min(wantedBy(buttons[i]), room / count));
        let place = 0;
        for (let i = 0; i < count; ++i) {
            const button = buttons[stacked ? count - 1 - i : i];
            button.x = stacked ? 0 : place;
            button.y = stacked ? place : 0;
            button.width = stacked ? width : i === count - 1 ? width - place : share;
            place += (stacked ? button.height : button.width) + (stacked ? 12 : spacing);
        }
    }
}
