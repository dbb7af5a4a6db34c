pragma ComponentBehavior: Bound

import QtQuick
import Casino.Offers
import Casino.Ui

/// What makes the offer larger, and by how much in all.
Panel {
    id: panel

    property int total: 0
    property var bonuses

    width: 244
    height: 160 + 60 * (bonuses?.length ?? 0)

    Headline { x: 12; y: 18; width: parent.width - 24; text: Tr.text("native_offer.your_bonus"); horizontalAlignment: Text.AlignHCenter }
    Column {
        x: 14
        y: 60
        width: 216
        spacing: 8

        Repeater {
            model: panel.bonuses

            Well {
                id: line

                required property offerBonus modelData

                width: 216
                height: 52

                SkinableImage { x: 8; y: 7; width: 38; height: 38; address: line.modelData.picture }
                Label {
                    x: 54
                    width: percent.x - x - 6
                    anchors.verticalCenter: parent.verticalCenter
                    text: line.modelData.text
                    color: Ink.soft
                }
                Headline {
                    id: percent
                    x: parent.width - width - 12
                    anchors.verticalCenter: parent.verticalCenter
                    text: line.modelData.amount
                    font.pixelSize: Theme.size.section
                    color: Ink.done
                }
            }
        }
    }
    Amount {
        x: 12
        y: panel.height - 98
        width: parent.width - 24
        text: "+" + panel.total + "%"
        font.pixelSize: Theme.size.screen
        horizontalAlignment: Text.AlignHCenter
    }
    Label {
        x: 12
        y: panel.height - 38
        width: parent.width - 24
        text: Tr.text("native_offer.more_in_all")
        color: Ink.soft
        font.pixelSize: Theme.size.small
        horizontalAlignment: Text.AlignHCenter
    }
}
