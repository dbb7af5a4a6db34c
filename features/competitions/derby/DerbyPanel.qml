pragma ComponentBehavior: Bound

import QtQuick
import Casino.Derby
import Casino.Racing
import Casino.Ui

/// The derby beside the game: from the wager to the finish.
RacePanel {
    id: panel

    readonly property bool racing: (view === Derby.Track || view === Derby.Finish) && Derby.field.count > 0
    readonly property string prize: Derby.hasWager ? "icons/chips" : "icons/trophy"
    property bool board: false

    view: Derby.view
    online: Derby.online
    title: Tr.text("derby.title")
    help: "derby/scenes/helpscene"
    backdrop: "derby/track"
    onViewChanged: board = false
    Component.onCompleted: Derby.enter()
    Component.onDestruction: Derby?.leave()

    // The dust stays in the panel, up to its very edge.
    Item {
        anchors.fill: parent
        anchors.margins: -Theme.space.inner
        clip: true

        DerbyTrack { anchors.fill: parent; anchors.margins: Theme.space.inner; racing: panel.racing }
    }

    RacePage {
        visible: panel.view === Derby.Connecting
        title: Tr.text("racing.connecting")
        BusyRing { anchors.horizontalCenter: parent.horizontalCenter; width: 64; height: 64 }
    }
    RacePage {
        visible: panel.view === Derby.Choice
        picture: "derby/hero"
        pictureSize: 120
        title: Tr.text("derby.wager_text")

        DefaultButton {
            width: parent.width
            kind: DefaultButton.Price
            icon: "icons/chips"
            text: Derby.wagerText
            name: Tr.text("derby.wager", {amount: Derby.wagerText})
            disabled: !Derby.affordable || !Derby.online || Derby.busy
            onClicked: Derby.bet(true)
        }
        DefaultButton {
            width: parent.width
            text: Tr.text("derby.free")
            disabled: !Derby.online || Derby.busy
            onClicked: Derby.bet(false)
        }
    }
    RacePage {
        visible: panel.view === Derby.Paid
        picture: "derby/hero"
        title: Tr.text("derby.paid")
        text: Tr.text("racing.rivals")
        DefaultButton {
            width: parent.width
            text: Tr.text(Derby.hasWager ? "derby.wager_back" : "racing.withdraw")
            disabled: !Derby.online || Derby.busy
            onClicked: Derby.cancel()
        }
    }
    RacePage {
        visible: panel.view === Derby.Matching
        title: Tr.text("racing.rivals")
        BusyRing { anchors.horizontalCenter: parent.horizontalCenter; width: 64; height: 64 }
    }
    ReadyGo { visible: panel.view === Derby.Countdown; anchors.centerIn: parent }
    PlaceSign {
        visible: panel.view === Derby.Finish && Derby.finalPlace > 0
        anchors.horizontalCenter: parent.horizontalCenter
        y: 200
        z: 2000
        look: "gold"
        size: 130
        text: Derby.placeText(visible ? Derby.finalPlace : 0)
    }
    RaceBoard { visible: panel.board; field: Derby.field; interval: 1000; mounts: "derby/horse " }

    Plate {
        visible: panel.racing
        look: "pill"
        x: 180
        y: 557
        width: 148
        height: 46

        Accessible.role: Accessible.StaticText
        Accessible.name: Tr.text("derby.score", {amount: score.text})

        // Of the pot the winner gets most: what is told changes with the place.
        Label {
            visible: Derby.hasWager
            x: 8
            y: 3
            width: 102
            text: Tr.text("derby.your_prize")
            color: Ink.soft
            font.pixelSize: Theme.size.least
            horizontalAlignment: Text.AlignHCenter
        }
        Amount {
            id: score
            x: 12
            y: Derby.hasWager ? 11 : 0
            width: 94
            height: Derby.hasWager ? 36 : 46
            text: Derby.scoreText
            font.pixelSize: Theme.size.section
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
        SkinableImage { x: 110; y: 7; width: 32; height: 32; address: panel.prize }
    }
    IconButton {
        visible: panel.racing && panel.view === Derby.Track
        x: 336
        y: 555
        width: 52
        icon: "racing/podium"
        name: Tr.text("racing.board")
        onClicked: panel.board = !panel.board
    }
}
