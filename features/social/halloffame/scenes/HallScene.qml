pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.HallOfFame
import Casino.Ui

/// A marble hall with the best on podiums, and behind each podium the whole ranking.
FeatureScene {
    id: scene

    readonly property var periods: ["week", "month", "year"]
    readonly property bool isList: HallOfFame.period !== ""

    function goBack() {
        isList ? HallOfFame.showPeriod("") : closeScene();
    }

    title: Tr.text("halloffame.title")
    backdrop: isList ? "halloffame/wall" : "halloffame/hall"
    draped: true
    needed: 1098 // the three arches
    middle: 704
    until: isList ? HallOfFame.end : new Date(NaN)
    header: [
        Label {
            visible: !scene.isList
            width: parent.width
            anchors.verticalCenter: parent.verticalCenter
            text: Tr.text("halloffame.about_" + HallOfFame.type)
            color: Ink.main
            font.pixelSize: Theme.size.tile
        },
        Tabs {
            visible: scene.isList
            width: Math.min(parent.width, 480)
            y: 14
            model: scene.periods.map(period => Tr.text("halloffame.period_" + period))
            onChosen: index => HallOfFame.showPeriod(scene.periods[index])

            Binding on current { value: scene.periods.indexOf(HallOfFame.period) }
        }
    ]
    world: Repeater {
        model: scene.isList || HallOfFame.overview.state !== Loading.Ready ? [] : scene.periods

        Podium {
            required property string modelData
            required property int index

            x: 338 + 366 * index
            period: modelData
            tone: index
            // Below a tablet's tabs, which end at 156. The arches stand on the screen's foot, and shrink to its width.
            signY: rail.lying ? Math.max(100, 720 - 564 / Math.min(1, scene.width / scene.needed)) : 100
            best: HallOfFame.podiums[modelData] ?? []
        }
    }
    Component.onCompleted: HallOfFame.enter()

    SideRail {
        id: rail
        y: lying ? -10 : 0
        lying: scene.width < 1280
        current: HallOfFame.type
        marked: HallOfFame.prizes
        rooms: [
            {name: "winnings", picture: "halloffame/about/winnings", text: "halloffame.winnings"},
            {name: "multipliers", picture: "halloffame/about/multipliers", text: "halloffame.multipliers"},
            {name: "clubs", picture: "halloffame/about/clubs", text: "halloffame.clubs"},
            {name: "club-members", picture: "halloffame/about/club-members", text: "halloffame.club-members"},
            {name: "achievements", picture: "halloffame/about/achievements", text: "halloffame.achievements"}
        ]
        onChosen: type => HallOfFame.showRanking(type)
    }
    LoadingView {
        visible: !scene.isList && HallOfFame.overview.state !== Loading.Ready
        x: rail.lying ? 0 : rail.width + 20
        y: rail.lying ? rail.height : 0
        width: parent.width - x
        height: parent.height - y
        loading: HallOfFame.overview
        rows: false
        overArt: true
    }
    Panel {
        visible: scene.isList
        x: rail.lying ? 0 : rail.width + 16
        y: rail.lying ? rail.height + 4 : 0
        width: parent.width - x
        height: parent.height - y

        LoadingView {
            anchors { fill: parent; margins: 16 }
            loading: HallOfFame.details
            empty { icon: "halloffame/icon"; title: Tr.text("halloffame.empty_period") }

            RankingList { anchors.fill: parent }
        }
    }
}
