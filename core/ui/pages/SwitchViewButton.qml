import QtQuick
import Casino.Ui

/// Opens a page, and looks chosen while that page is active.
SwapButton {
    id: button

    required property ViewPage switchViewToActivate
    /// A second tap closes the page again.
    property bool allowToggle: false

    activateOnClick: false
    active: switchViewToActivate?.active ?? false
    onClicked: {
        if (!active)
            switchViewToActivate.activate();
        else if (allowToggle)
            switchViewToActivate.deactivate();
    }
}
