import QtQuick
import Casino.Clubs
import Casino.Ui

/// A rank's badge. Sparks rise from the club's own.
Item {
    id: badge

    property int rank
    readonly property bool isOwn: Clubs.club.rank === rank

    implicitWidth: 120
    implicitHeight: 120

    Glow {
        visible: badge.isOwn
        anchors.centerIn: parent
        width: parent.width * 1.7
        height: width
        color: Theme.color.glowValue
        opacity: 0.8
    }
    SkinableImage { anchors.fill: parent; address: ClubRanks.badge(badge.rank) }
    ParticleFlight {
        id: sparks
        anchors.fill: parent
        mode: ParticleFlight.Fountain
        points: [Qt.point(badge.width / 2, badge.height * 0.6)]
        pictures: ["clubs/spark"]
        size: badge.width * 0.16
        spawnCount: 12
        reach: Qt.size(badge.width * 1.3, badge.height * 0.7)
        shortest: 700
        opacities: [1, 1, 0]
    }
    onIsOwnChanged: if (isOwn) sparks.play()
    Component.onCompleted: if (isOwn) sparks.play()
}
