pragma ComponentBehavior: Bound

import QtQuick
import Casino.Offers
import Casino.Ui

/// What makes all prices of an offer larger, in one line above them.
Plate {
    id: line

    property int total: 0
    property var bonuses
    /// Only the best price has all of it.
    property bool atMost: false

    look: "pill"
    width: 908
    height: 56

    Row {
        id: words
        anchors.centerIn: parent
        height: parent.height
        spacing: 24
        scale: Math.min(1, (line.width - 40) / width)

        component Part: Row {
            property alias picture: picture.address
            property alias text: label.text
            property alias amount: percent.text

            height: parent?.height ?? 0
            spacing: 8

            SkinableImage { id: picture; visible: address !== ""; width: 34; height: 34; anchors.verticalCenter: parent.verticalCenter }
            Label { id: label; anchors.verticalCenter: parent.verticalCenter; color: Ink.soft; wrapMode: Text.NoWrap }
            Headline { id: percent; anchors.verticalCenter: parent.verticalCenter; color: Ink.done; wrapMode: Text.NoWrap }
        }

        Headline { anchors.verticalCenter: parent.verticalCenter; text: Tr.text("native_offer.your_bonus"); wrapMode: Text.NoWrap }
        Repeater {
            model: line.bonuses

            Part {
                required property offerBonus modelData

                picture: modelData.picture
                text: modelData.text
                amount: modelData.amount
            }
        }
        Row {
            height: parent.height
            spacing: 8

            Label {
                visible: line.atMost
                anchors.verticalCenter: parent.verticalCenter
                text: Tr.text("native_offer.up_to")
                color: Ink.soft
                wrapMode: Text.NoWrap
            }
            Headline {
                anchors.verticalCenter: parent.verticalCenter
                text: "+" + line.total + "%"
                color: Ink.value
                font.pixelSize: Theme.size.popup
                wrapMode: Text.NoWrap
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                text: Tr.text("native_offer.more_in_all")
                color: Ink.soft
                wrapMode: Text.NoWrap
            }
        }
    }
}
