import QtQuick
import Casino.Shop
import Casino.Ui

/// On the shop's button: the running sales and the price drop, one after the other.
Item {
    id: tag

    property int turn: 0
    readonly property var news: Shop.news[turn % Math.max(1, Shop.news.length)]
    readonly property string text: news?.text ?? ""
    readonly property string picture: news?.picture ?? ""

    width: badge.x + badge.width
    height: 34
    onPictureChanged: cheer.restart()

    Timer { interval: 20000; repeat: true; running: tag.visible; onTriggered: ++tag.turn }
    Badge { id: badge; x: 26; y: 4; text: tag.text; size: Theme.size.small }
    SkinableImage { id: icon; width: 34; height: 34; address: tag.picture }
    ParticleFlight {
        id: sparks

        width: tag.width
        height: 70
        mode: ParticleFlight.Fountain
        points: [Qt.point(20, 20)]
        reach: Qt.size(120, 24)
        pictures: ["icons/star"]
        size: 18
        spawnCount: 6
        opacities: [1, 1.5, 0]
    }
    SequentialAnimation {
        id: cheer

        ScriptAction { script: sparks.play() }
        NumberAnimation { target: icon; property: "scale"; to: 1.2; duration: 300; easing.type: Easing.InOutSine }
        NumberAnimation { target: icon; property: "scale"; to: 1; duration: 300; easing.type: Easing.InOutSine }
    }
}
