import QtQuick
import Casino.Ui

/// Of the buttons in it one at a time is active.
QtObject {
    id: group

    default property list<SwapButton> buttons
    property SwapButton current

    function choose(button: SwapButton) {
        if (button)
            button.active = true;
    }

    Component.onCompleted: {
        for (let i = 0; i < buttons.length; ++i) {
            const button = buttons[i];
            button.allowToggleBack = false;
            button.activated.connect(() => group.take(button));
            if (button.active)
                take(button);
        }
    }

    function take(button: SwapButton) {
        current = button;
        for (let i = 0; i < buttons.length; ++i) {
            if (buttons[i] !== button)
                buttons[i].active = false;
        }
    }
}
