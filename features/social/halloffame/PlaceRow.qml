pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.GameList
import Casino.HallOfFame
import Casino.Ui

/// A place: who has it, for which club, and the game that brought it. A tap on the game plays it.
Plate {
    id: place

    property hallRow row
    property int index: 10
    /// The player, or his club.
    readonly property bool own: row.place > 0 && row.key === HallOfFame.ownRow.key

    look: own ? "own" : "row"
    implicitHeight: 72
    Component.onCompleted: if (index < 10) entry.start()

    Accessible.role: Accessible.StaticText
    Accessible.name: number.text + " " + name.text + ", " + amount.text

    KnownPlayer { id: person; userId: place.row.userId }
    KnownClub { id: house; clubId: place.row.clubId }
    SkinableText {
        id: number
        visible: place.row.place > 3
        x: 8
        width: 70
        anchors.verticalCenter: parent.verticalCenter
        text: place.row.place + "."
        fontAddress: "fonts/headline"
        colorAddress: "halloffame/colors/place_" + (place.row.place <= 3 ? Math.max(1, place.row.place) : "x")
        font.pixelSize: Theme.size.title
        horizontalAlignment: Text.AlignHCenter
    }
    SkinableImage {
        visible: !number.visible
        x: 18
        anchors.verticalCenter: parent.verticalCenter
        width: 50
        height: 50
        address: "icons/medal " + Math.min(3, Math.max(1, place.row.place))
    }
    AvatarDisc { visible: !place.row.ofClub; x: 86; anchors.verticalCenter: parent.verticalCenter; width: 52; player: person.player }
    ClubLogo {
        visible: place.row.ofClub
        x: 86
        anchors.verticalCenter: parent.verticalCenter
        width: 52
        height: 58
        logo: house.club.logo
    }
    Column {
        x: 152
        width: (game.visible ? game.x : amount.x) - x - 12
        anchors.verticalCenter: parent.verticalCenter

        NameLabel { id: name; width: parent.width; text: (place.row.ofClub ? house.club.name : person.name) || "…" }
        Row {
            visible: house.club.name !== ""
            spacing: 6

            ClubLogo { visible: !place.row.ofClub; width: 20; height: 22; logo: house.club.logo }
            Label {
                text: place.row.ofClub ? Tr.text("halloffame.members", {current: house.club.userCurrent, total: house.club.userTotal})
                    : house.club.name
                color: Ink.soft
                font.pixelSize: Theme.size.small
                wrapMode: Text.NoWrap
            }
        }
    }
    TapPlate {
        id: game
        visible: place.row.game !== ""
        x: place.width * 0.52
        width: place.width * 0.26
        height: place.height
        onTapped: HallOfFame.playGame(place.row.game)

        Accessible.role: Accessible.Button
        Accessible.name: place.row.gameTitle
        Accessible.onPressAction: game.click()

        SimpleGameIcon {
            x: 4
            anchors.verticalCenter: parent.verticalCenter
            width: 50
            height: 60
            game: place.row.game
            interactable: false
        }
        Column {
            x: 64
            width: parent.width - x - 4
            anchors.verticalCenter: parent.verticalCenter

            NameLabel { width: parent.width; text: place.row.gameTitle; font.pixelSize: Theme.size.small }
            NameLabel {
                width: parent.width
                text: place.row.gamePublisher ? Tr.text("halloffame.game_by", {publisher: place.row.gamePublisher}) : ""
                color: Ink.soft
                font.pixelSize: Theme.size.least
            }
        }
    }
    Amount {
        id: amount
        x: place.width - width - 20
        width: place.width * 0.2
        anchors.verticalCenter: parent.verticalCenter
        text: place.row.shortAmount
        horizontalAlignment: Text.AlignRight
    }
    SequentialAnimation {
        id: entry

        PropertyAction { target: place; property: "scale"; value: 0 }
        PauseAnimation { duration: place.index * 60 }
        NumberAnimation { target: place; property: "scale"; to: 1; duration: 220; easing.type: Easing.OutBack }
    }
}
