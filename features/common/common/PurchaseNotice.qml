import QtQuick
import Casino.Ui

/// The banner that tells how a purchase goes.
Toast {
    property string textKey
    property var values: ({})

    width: textKey === "purchase.fetching" ? implicitWidth : 480
    text: Tr.text(textKey, values)
}
