pragma ComponentBehavior: Bound

import QtQuick
import Casino.Achievements
import Casino.Ui

FeatureScene {
    id: scene

    readonly property AchievementHall hall: Achievements.hall
    readonly property bool inMain: hall.view === "main"
    /// Where the wall begins, behind the side bar.
    readonly property real wall: 76

    backdrop: "achievements/hall"
    help: "achievements/scenes/helpscene"
    header: [
        Lettering {
            id: title
            x: 56
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, scene.width * 0.27)
            look: scene.titleLook
            text: Theme.buttonText(Tr.text("achievements.title"))
            size: Theme.size.screen
        },
        AchievementRankView {
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            width: Math.min(612, parent.width - title.x - title.width - 56)
            hangs: scene.width >= 1280
        }
    ]
    Component.onCompleted: Achievements.enterHall(parameter.achievementData)
    onClosing: Achievements.leaveHall()

    Connections {
        target: scene.hall

        function onArranged() {
            row.positionViewAtBeginning();
            grid.positionViewAtBeginning();
            grid.contentY = grid.originY - grid.topMargin; // where the marks of the first row stand out
        }
    }
    LoadingView {
        visible: scene.inMain
        anchors { fill: parent; leftMargin: scene.wall }
        loading: Achievements.overview
        rows: false
        overArt: true
        empty { icon: "achievements/icon"; title: Tr.text("achievements.empty") }

        AchievementRow { y: 2; width: parent.width + 24; achievements: Achievements.hotTopics }
        Row {
            x: 36
            y: 14
            spacing: 6

            SkinableImage { width: 30; height: 30; address: "icons/fire" }
            Headline {
                text: Tr.text("achievements.hot_topics")
                font.pixelSize: Theme.size.section
                color: AssetManager.color("achievements/palette/light")
                style: Text.Outline
                styleColor: Theme.color.window
            }
        }
        ListView {
            y: 476
            width: parent.width + 24
            height: 128
            orientation: ListView.Horizontal
            boundsBehavior: Flickable.StopAtBounds
            spacing: Theme.space.card
            leftMargin: 20
            rightMargin: 24
            model: RecordModel { records: Achievements.categories; key: "categorySlug" }
            delegate: CategoryItem {
                y: 8
                width: Math.max(240, Math.min(272, (scene.width - 190) / 4))
                onChosen: scene.hall.show(record.categorySlug)
            }
        }
    }
    LoadingView {
        visible: !scene.inMain
        anchors { fill: parent; leftMargin: scene.wall }
        loading: scene.hall.list
        rows: false
        overArt: true
        empty {
            icon: "achievements/icon"
            title: Tr.text("achievements.empty")
            text: scene.hall.filters.length > 0 ? Tr.text("achievements.empty_text") : ""
            action: scene.hall.filters.length > 0 ? Tr.text("achievements.show_all") : ""
            onClicked: scene.hall.filters = []
        }

        AchievementRow { id: row; visible: !scene.hall.hasTiles; y: 2; width: parent.width + 24; achievements: scene.hall.cards }
        Row {
            visible: !scene.hall.hasTiles
            x: 20
            y: 484
            spacing: Theme.space.group

            CategoryItem { record: scene.hall.category; interactable: false }
            DefaultButton {
                readonly property string game: Achievements.gameName(scene.hall.category.gameSlug)

                visible: game !== ""
                anchors.verticalCenter: parent.verticalCenter
                width: Math.max(300, implicitWidth)
                height: Theme.measure.big
                text: Tr.text("achievements.play", {name: game})
                onClicked: GamesManager.playGame(scene.hall.category.gameSlug)
            }
        }
        GridView {
            id: grid
            visible: scene.hall.hasTiles
            x: 20
            y: 76
            width: parent.width + 4
            height: parent.height - y + 24
            cellWidth: Math.floor(width / Math.max(1, Math.floor(width / 284)))
            cellHeight: 140
            topMargin: 10
            bottomMargin: 24
            clip: true
            reuseItems: true
            boundsBehavior: Flickable.StopAtBounds
            model: RecordModel { records: scene.hall.tiles }
            delegate: CategoryItem { width: grid.cellWidth - 16; onChosen: scene.hall.choose(record.categorySlug) }

            ScrollMark { list: grid }
        }
    }
    // after the list, which scrolls up below it
    ListHead { visible: !scene.inMain; x: scene.wall + 24; y: 8; width: parent.width - x }
    SideBar { x: -24 - Stage.notch; y: -92 }
}
