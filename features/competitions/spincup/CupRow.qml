import QtQuick
import Casino.Racing
import Casino.SpinCup
import Casino.Ui

/// Somebody who takes part. The first three rows have metal, and the player's own row stands out.
Item {
    id: row

    required property racePlayer record
    property bool tall: record.place <= 3
    readonly property int metal: Math.min(3, record.place)
    readonly property var colors: AssetManager.palette(SpinCup.world)
    readonly property string name: record.own ? UserData.userName : driver.name

    width: 400

    Accessible.role: Accessible.StaticText
    Accessible.name: Tr.text("spincup.row", {place: record.place, name: name, score: record.scoreText})

    SkinableImage {
        x: row.record.own ? 7 : 12
        width: 400 - 2 * x
        height: row.height
        address: `${SpinCup.world}/row ${row.record.own ? (row.tall ? "own" : "own low") : row.tall ? row.metal : "low"}`
    }
    SkinableImage { visible: row.tall; x: 16; y: 2; width: 60; height: 60; address: row.tall ? "spincup/laurel " + row.metal : "" }
    Caption {
        x: 26
        width: 40
        height: row.height - (row.tall ? 4 : 0)
        text: row.record.place
        size: row.tall ? 23 : 20
        color: row.tall ? row.colors.metal : row.colors.text
    }
    RaceDriver {
        id: driver
        x: row.tall ? 80 : 74
        anchors.verticalCenter: parent.verticalCenter
        width: row.tall ? 48 : 36
        userId: row.record.userId
        own: row.record.own
    }
    Caption {
        x: row.tall ? 138 : 118
        y: row.tall ? 8 : 0
        width: Math.min(implicitWidth, row.tall ? 140 : score.x - x - 6)
        height: row.tall ? 22 : row.height
        text: row.name
        family: Theme.font.text
        size: 16
        color: row.colors.text
        elides: true
    }
    Caption {
        id: score
        x: row.tall ? 138 : 280 - width
        y: row.tall ? 28 : 0
        width: Math.min(implicitWidth, row.tall ? 140 : 84)
        height: row.tall ? 28 : row.height
        text: row.record.scoreText
        size: row.tall ? 23 : 19
        color: row.colors.score
    }
    Caption {
        x: 336 - width
        width: Math.min(implicitWidth, 52)
        height: row.height
        text: row.record.rewardText
        size: row.tall ? 24 : 20
        color: row.colors.prize
    }
    SkinableImage {
        x: 342
        anchors.verticalCenter: parent.verticalCenter
        width: row.tall ? 30 : 24
        height: width
        address: "icons/trophy"
    }
}
