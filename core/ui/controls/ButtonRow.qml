import QtQuick

/// The buttons of a popup, the main one last. Side by side while their texts fit, else one above the other with the
/// main one on top.
Item {
    id: row

    property real spacing: 16

    implicitHeight: childrenRect.height

    readonly property var buttons: visibleChildren
    readonly property real wanted: {
        let widest = 0;
        for (const button of buttons)
            widest = Math.max(widest, button.implicitWidth);
        return widest;
    }
    readonly property bool stacked: buttons.length > 1 && wanted * 0.8 > (width - spacing * (buttons.length - 1)) / buttons.length

    onWidthChanged: arrange()
    onStackedChanged: arrange()
    onButtonsChanged: arrange()
    Component.onCompleted: arrange()

    function arrange() {
        const count = buttons.length;
        const room = width - spacing * (count - 1);
        // The main button is wider than the others.
        const share = room / (count + (count > 1 ? 0.4 : 0));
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
