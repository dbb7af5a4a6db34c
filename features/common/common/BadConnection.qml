import QtQuick
import Casino.Ui

/// The banner that tells of a weak connection.
Toast {
    icon: "icons/warning"
    text: Tr.text("connection.bad")
}
