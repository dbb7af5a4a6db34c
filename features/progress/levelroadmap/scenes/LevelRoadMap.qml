import QtQuick
import Casino.LevelRoadmap
import Casino.Ui

FeatureScene {
    id: scene

    function goBack() {
        LevelRoadmap.leaveRoad();
        closeScene();
    }

    title: Tr.text("levelroadmap.title")
    backdrop: "levelroadmap/sky"
    apart: true
    world: [
        Item {
            visible: !track.ready

            SkinableImage { x: -200; y: 120; address: "levelroadmap/horizon" }
            SkinableImage { x: -204; y: 470; address: "levelroadmap/road" }
            SkinableImage { x: 1116; y: 470; address: "levelroadmap/road" }
        },
        RoadTrack {
            id: track
            x: (parent.width - width) / 2
            width: scene.width
            height: 720
            visible: ready
            ready: LevelRoadmap.loading.state === Loading.Ready
        }
    ]
    Component.onCompleted: LevelRoadmap.enterRoad()

    LoadingView {
        anchors.fill: parent
        loading: LevelRoadmap.loading
        rows: false
        overArt: true
        empty {
            icon: "levelroadmap/icon"
            title: Tr.text("levelroadmap.empty")
            text: Tr.text("levelroadmap.empty_text")
            action: Tr.text("div.close")
            onClicked: scene.finishVisit()
        }
    }
}
