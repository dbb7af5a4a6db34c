import QtQuick
import Casino.Ui

/// A level with a button on each side. Held down, they run faster and faster.
Row {
    id: setting

    property int level: 1

    signal wanted(int level)

    spacing: 10

    component StepButton: IconButton {
        id: button

        required property int by

        signal stepped(int by)

        width: 56
        height: 52
        holdThreshold: 0.3
        onClicked: stepped(by)
        onHoldDown: sweep.begin()
        onReleased: sweep.stop()
        onCanceled: sweep.stop()

        Timer {
            id: sweep

            function begin() {
                interval = 300;
                button.stepped(button.by);
                start();
            }

            repeat: true
            onTriggered: {
                button.stepped(button.by);
                if (interval > 20)
                    interval *= 0.9;
            }
        }
    }

    StepButton { glyph: "minus"; name: Tr.text("clubs.lower_level"); by: -1; onStepped: by => setting.wanted(setting.level + by) }
    Well {
        width: 84
        height: 52

        Amount { anchors.centerIn: parent; width: parent.width - 12; text: setting.level; horizontalAlignment: Text.AlignHCenter }
    }
    StepButton { glyph: "plus"; name: Tr.text("clubs.higher_level"); by: 1; onStepped: by => setting.wanted(setting.level + by) }
}
