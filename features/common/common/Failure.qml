import QtQuick
import Casino.Ui

/// The banner that tells of an action that failed.
Toast {
    property string textKey

    icon: "icons/warning"
    text: Tr.text(textKey || "div.action_failed")
}
