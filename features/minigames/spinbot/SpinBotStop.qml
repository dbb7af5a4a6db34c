import QtQuick
import Casino.SpinBot
import Casino.Ui

/// Stops the run, and tells how much of it is left.
ButtonBase {
    id: stop

    readonly property bool busy: SpinBot.switching.busy

    signal clicked

    look: "primary"
    solid: true
    text: Tr.text("spinbot.stop")
    onTapped: {
        if (busy)
            return;
        SpinBot.switching.startsAt(stop);
        clicked();
    }

    Accessible.role: Accessible.Button
    Accessible.name: text + ", " + left.text
    Accessible.onPressAction: stop.click()

    label: Item {
        opacity: stop.busy ? 0 : 1

        Text {
            y: 4
            width: parent.width
            text: stop.letters
            textFormat: Text.PlainText
            font.family: Theme.font.display
            font.pixelSize: stop.letterSize
            color: stop.inkColor
            style: stop.letterStyle
            styleColor: stop.letterColor
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            id: left
            y: 39
            width: parent.width
            text: Tr.text(
                SpinBot.status.spinsRemaining === 1 ? "spinbot.spin_left" : "spinbot.spins_left",
                {spins: SpinBot.status.spinsRemaining}
            )
            color: stop.inkColor
            font.pixelSize: Theme.size.small
            horizontalAlignment: Text.AlignHCenter
        }
    }
    BusyRing { visible: stop.busy; anchors.centerIn: parent; width: 40; height: 40 }
}
