pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.HallOfFame
import Casino.Ui

/// The three best of a period in their niche. Its middle stands at x.
Item {
    id: podium

    required property string period
    property int tone: 0
    /// How high its name hangs.
    property real signY: 100
    property var best: []
    readonly property var steps: [
        {x: 0, y: 398, avatar: 116, plate: 482},
        {x: -110, y: 456, avatar: 80, plate: 540},
        {x: 110, y: 482, avatar: 80, plate: 540}
    ]

    SkinableImage { x: -96; y: podium.signY; width: 192; height: 48; address: "halloffame/sign " + podium.tone }
    Headline {
        x: -90
        y: podium.signY
        width: 180
        height: 48
        text: Tr.text("halloffame.this_" + podium.period)
        color: AssetManager.color("halloffame/palette/sign")
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
    Panel {
        visible: podium.best.length === 0
        x: -110
        y: 250
        width: 220
        height: nobody.height + 32

        Label { id: nobody; x: 16; y: 16; width: 188; text: Tr.text("halloffame.empty_period"); horizontalAlignment: Text.AlignHCenter }
    }
    Repeater {
        model: RecordModel { records: podium.best; key: "key" }

        Item {
            id: winner

            required property int index
            required property hallRow record
            readonly property alias row: winner.record
            readonly property var step: podium.steps[index]
            readonly property bool own: row.userId !== "" && row.userId === UserData.id

            x: step.x
            y: step.y
            scale: 0

            KnownPlayer { id: person; userId: winner.row.userId }
            KnownClub { id: house; clubId: winner.row.ofClub ? winner.row.clubId : "" }
            SkinableImage {
                x: -width / 2
                y: winner.index === 0 ? -146 : -winner.step.avatar - 6
                width: winner.step.avatar
                height: width
                address: "halloffame/rim " + winner.index

                Avatar { visible: !winner.row.ofClub; anchors.fill: parent; anchors.margins: 6; player: person.player }
                ClubLogo { visible: winner.row.ofClub; anchors.fill: parent; anchors.margins: 10; logo: house.club.logo }
                SkinableImage {
                    visible: winner.index === 0
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: -53
                    width: 74
                    height: 74
                    address: "icons/crown"
                }
                Badge {
                    text: winner.own ? Tr.text("halloffame.you") : ""
                    kind: Badge.Rank
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: -14
                }
            }
            SkinableImage {
                readonly property real size: [72, 64, 48][winner.index]

                x: -size / 2
                y: [44, 42, 31][winner.index] - size / 2
                width: size
                height: size
                address: "icons/medal " + (winner.index + 1)
            }
            Plate {
                look: winner.own ? "own" : "well"
                x: -width / 2
                y: winner.step.plate - winner.step.y
                width: winner.index === 0 ? 124 : 110
                height: winner.index === 0 ? 56 : 50

                NameLabel {
                    x: 10
                    y: winner.index === 0 ? 4 : 3
                    width: parent.width - 20
                    text: (winner.row.ofClub ? house.club.name : person.name) || "…"
                    font.pixelSize: winner.index === 0 ? Theme.size.text : Theme.size.small
                    horizontalAlignment: Text.AlignHCenter
                }
                Amount {
                    x: 5
                    y: parent.height / 2
                    width: parent.width - 10
                    text: winner.row.amount
                    font.pixelSize: Theme.size.small
                    horizontalAlignment: Text.AlignHCenter
                }
            }
            SequentialAnimation {
                running: true
                PauseAnimation { duration: 90 * (3 - winner.index) + 60 * podium.tone }
                NumberAnimation { target: winner; property: "scale"; to: 1; duration: 320; easing.type: Easing.OutBack }
            }
        }
    }
    DefaultButton {
        x: -100
        y: 636
        width: 200
        text: Tr.text("halloffame.all_places")
        Accessible.description: Tr.text("halloffame.this_" + podium.period)
        onClicked: HallOfFame.showPeriod(podium.period)
    }
}
