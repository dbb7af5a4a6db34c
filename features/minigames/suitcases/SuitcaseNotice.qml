import QtQuick
import Casino.Suitcases
import Casino.Ui

/// Another suitcase has come.
Toast {
    id: notice

    property int amount
    property int max
    readonly property int missing: Math.max(0, max - amount)

    implicitWidth: 500
    implicitHeight: 92
    icon: "richspoils/tile"
    Accessible.name: news.text

    Label {
        id: news
        x: 78
        y: 12
        width: notice.width - 170
        height: notice.height - 24
        text: notice.missing > 0 ? Tr.text("richspoils.missing", {amount: notice.missing}) : Tr.text("richspoils.ready")
        verticalAlignment: Text.AlignVCenter
    }
    Amount {
        x: notice.width - 92
        width: 72
        height: notice.height
        text: `${notice.amount}/${notice.max}`
        font.pixelSize: 28
        horizontalAlignment: Text.AlignRight
        verticalAlignment: Text.AlignVCenter
    }
}
