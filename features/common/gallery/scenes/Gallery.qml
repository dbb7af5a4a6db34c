import QtQuick
import Casino.Gallery
import Casino.Ui

/// Every control of the client, page by page. With the parameter "page" it shows only that one.
Scene {
    id: scene

    readonly property var pages: ["Controls", "Dialog", "List", "Form", "Shop", "States", "Frame", "Motion", "Wheels"]
    property string page: pages.includes(parameter.page) ? parameter.page : pages[0]

    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    Scenery {
        anchors.fill: parent
    }
    Loader {
        width: 1280
        height: 720
        anchors {
            horizontalCenter: parent.horizontalCenter
            verticalCenter: parent.verticalCenter
            verticalCenterOffset: tabs.visible ? -26 : 0
        }
        scale: Math.min(tabs.visible ? 0.92 : 1, scene.width / width)
        sourceComponent: [controls, dialog, list, form, shop, states, frame, motion, wheels][scene.pages.indexOf(scene.page)]
    }
    Component { id: controls; ControlsPage { } }
    Component { id: dialog; DialogPage { } }
    Component { id: list; ListPage { } }
    Component { id: form; FormPage { } }
    Component { id: shop; ShopPage { } }
    Component { id: states; StatesPage { } }
    Component { id: frame; FramePage { } }
    Component { id: motion; MotionPage { } }
    Component { id: wheels; WheelsPage { } }

    Tabs {
        id: tabs
        visible: !("page" in scene.parameter)
        anchors.horizontalCenter: parent.horizontalCenter
        y: 672
        model: scene.pages
        current: scene.pages.indexOf(scene.page)
        onChosen: index => scene.page = scene.pages[index]
    }
}
