pragma ComponentBehavior: Bound

import QtQuick
import Casino.Calendars
import Casino.Ui

/// The offer of a season's pass, with one or two to choose from. The scene of a calendar is one of these:
///
///     PassOfferScene { title: …; boxes: PlusCalendar.passes; cardTitle: …; cardText: … }
PopupScene {
    id: scene

    /// Each a passBox.
    property var boxes: []
    property string text
    /// Keys of texts with {amount}, and with {chipsOnly} and {otherChips}.
    property string cardTitle
    property string cardText
    /// The total of a pass as "8 M".
    property bool shortTotals: false

    panelWidth: boxes.length > 1 ? 920 : 600

    Paragraph {
        id: words
        visible: text !== ""
        width: parent.width
        text: scene.text
    }
    Row {
        width: parent.width
        spacing: Theme.space.card

        Repeater {
            model: RecordModel { records: scene.boxes }

            PassCard {
                required property passBox record

                width: (
                    scene.panelWidth - 2 * Theme.space.edge - Theme.space.card * (scene.boxes.length - 1)
                ) / Math.max(1, scene.boxes.length)
                height: Math.min(462, scene.room - (words.visible ? words.height + scene.spacing : 0) - details.height - scene.spacing)
                box: record
                told: details.active
                title: Tr.text(scene.cardTitle, {amount: scene.shortTotals ? record.totalShort : record.total})
                subTitle: Tr.text(scene.cardText, {chipsOnly: record.chipsOnly, otherChips: record.otherChips})
            }
        }
    }
    SwapButton {
        id: details
        anchors.horizontalCenter: parent.horizontalCenter
        width: 260
        height: 48
        name: Tr.text(active ? "calendars.less" : "calendars.all_contents")

        Label { anchors.centerIn: parent; text: details.name }
    }
}
