import QtQuick
import Casino.Profile
import Casino.Ui

/// A card for one of the things that a level brings.
Plate {
    id: card

    required property levelRewardLine record
    readonly property string icon: "levelup/icons/lvlup_stat_icon_" + record.slug
    readonly property string name: Tr.named("levelup." + record.slug, record.slug)

    look: "row"
    implicitWidth: 288
    implicitHeight: 60

    SkinableImage {
        id: picture
        address: AssetManager.doesAddressableExist(card.icon) ? card.icon : "icons/star"
        x: Theme.space.tile
        anchors.verticalCenter: parent.verticalCenter
        width: card.height * 0.72
        height: width
    }
    Column {
        x: picture.x + picture.width + Theme.space.tile
        width: card.width - x - Theme.space.row
        anchors.verticalCenter: parent.verticalCenter
        spacing: -2

        NameLabel {
            width: parent.width
            text: card.record.isFeature ? Tr.text("levelup.newFeature") : card.name
            color: card.record.isFeature ? Ink.done : Ink.soft
            font.pixelSize: Theme.size.small
        }
        Row {
            spacing: 4
            transformOrigin: Item.Left
            scale: Math.min(1, parent.width / Math.max(1, width))

            Headline {
                rightPadding: 4
                text: card.record.isFeature ? card.name : card.record.amount
                color: card.record.isFeature ? Ink.main : Ink.value
                font.pixelSize: Theme.size.section
            }
            SkinableImage {
                visible: more.visible
                anchors.verticalCenter: parent.verticalCenter
                address: "icons/upgrade"
                width: 18
                height: 18
            }
            Label {
                id: more
                visible: !card.record.isFeature && card.record.difference !== ""
                anchors.verticalCenter: parent.verticalCenter
                text: "+" + card.record.difference
                font.pixelSize: Theme.size.least
            }
        }
    }
}
