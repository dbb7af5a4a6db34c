pragma ComponentBehavior: Bound

import QtQuick
import Casino.Shop
import Casino.Ui

/// What else a pack brings: a few pictures or a line, which a tap opens into the whole list.
TapPlate {
    id: tray

    required property shopCardFace face
    /// Names the pack for those who can't see it.
    property string goods
    property rect closedPlace
    property rect openPlace
    property bool open: false
    property real openness: open ? 1 : 0
    readonly property bool small: face.size === ShopCardSize.Small
    readonly property var rewards: RewardHelper.of(face.extras)
    readonly property real listHeight: rows.height + 2 * Theme.space.tile
    readonly property int peeking: face.shortText ? 0 : Math.min(rewards.length, small ? 1 : 2)

    function between(closed: real, opened: real): real {
        return closed + (opened - closed) * openness;
    }

    look: "tray"
    x: between(closedPlace.x, openPlace.x)
    y: between(closedPlace.y, openPlace.y)
    width: between(closedPlace.width, openPlace.width)
    height: between(closedPlace.height, openPlace.height)
    animate: !open
    holdThreshold: 0
    onTapped: open = !open
    Accessible.role: Accessible.Button
    Accessible.name: Tr.text(open ? "div.button_showless" : "div.button_showmore") + ", " + goods
    Accessible.onPressAction: tray.click()

    Behavior on openness {
        NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutCubic }
    }
    Row {
        visible: tray.openness === 0
        x: tray.small ? 6 : (tray.closedPlace.width - 24 - width) / 2
        y: tray.small ? 6 : 8
        spacing: 6

        Caption { visible: !tray.small && tray.peeking > 0; height: 40; text: "+"; color: Ink.value; size: Theme.size.title }
        Repeater {
            model: tray.peeking

            RewardPicture {
                required property int index

                width: tray.small ? 36 : 40
                height: width
                reward: tray.rewards[index]
            }
        }
        Caption {
            visible: !tray.small && tray.peeking > 0 && tray.rewards.length > tray.peeking
            height: 40
            text: "+" + (tray.rewards.length - tray.peeking)
            color: Ink.main
            size: Theme.size.tile
        }
        Glyph { visible: tray.small && tray.peeking === 0; width: 36; height: 32; name: "info"; color: Ink.main }
        Label {
            visible: !tray.small && text !== ""
            width: tray.closedPlace.width - 52
            height: 40
            text: tray.face.shortText
            font.pixelSize: Theme.size.small
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
    }
    Flickable {
        id: list

        visible: tray.openness > 0
        opacity: tray.openness
        anchors { fill: parent; margins: Theme.space.tile; rightMargin: 30 }
        contentHeight: rows.height
        interactive: contentHeight > height
        clip: visible
        flickableDirection: Flickable.VerticalFlick
        boundsBehavior: Flickable.StopAtBounds

        // The list keeps the touches from the plate while it can scroll.
        TapArea { visible: list.interactive; onTapped: tray.click() }
        Column {
            id: rows

            width: tray.parent.width - 62
            spacing: 6
            Accessible.name: tray.goods

            Row {
                visible: tray.face.longText !== ""
                spacing: Theme.space.row

                RemoteImage { id: game; visible: url !== ""; width: 44; height: 52; url: tray.open ? tray.face.gamePicture : "" }
                Headline {
                    anchors.verticalCenter: parent.verticalCenter
                    width: rows.width - (game.visible ? 52 : 0)
                    text: tray.face.longTitle || tray.face.heading
                    color: Ink.value
                    font.pixelSize: tray.small ? Theme.size.tile : Theme.size.title
                }
            }
            Paragraph {
                visible: text !== ""
                width: rows.width
                text: tray.face.longText
                font.pixelSize: tray.small ? Theme.size.small : Theme.size.text
            }
            Repeater {
                model: tray.openness > 0 ? tray.rewards : []

                Item {
                    id: row

                    required property var modelData
                    required property int index

                    width: rows.width
                    height: tray.small ? 48 : 60

                    SequentialAnimation on opacity {
                        PropertyAction { value: 0 }
                        PauseAnimation { duration: Theme.motion.cardStep * (row.index + 2) }
                        NumberAnimation { to: 1; duration: Theme.motion.cover }
                    }
                    RewardPicture { width: row.height; height: width; reward: row.modelData }
                    Column {
                        x: row.height + Theme.space.tile
                        anchors.verticalCenter: parent.verticalCenter
                        width: row.width - x

                        Amount {
                            width: parent.width
                            visible: text !== ""
                            text: row.modelData.amountOnCard
                            font.pixelSize: Theme.size.section
                        }
                        Label { width: parent.width; text: row.modelData.countedName; color: Ink.soft; font.pixelSize: Theme.size.small }
                    }
                }
            }
        }
    }
    Glyph {
        x: tray.small && !tray.open ? (tray.width - width) / 2 : tray.width - width - 11
        y: tray.open ? 14 : tray.small ? 43 : (tray.height - height) / 2
        width: 18
        height: 18
        name: tray.small ? "down" : "up"
        rotation: 180 * tray.openness
        color: Ink.soft
        thickness: 0.2
    }
}
