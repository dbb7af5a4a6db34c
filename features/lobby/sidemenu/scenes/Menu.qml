import QtQuick
import Casino.SideMenu
import Casino.Ui

/// The drawer at the right edge, with the settings and, for guests, the ways to an account.
Scene {
    id: scene

    property int tab: 0
    readonly property bool atLogin: tab === 1 && SideMenu.rows.loginPage
    /// How far the drawer is out, from 0 to 1.
    property real out: 0

    exitAnimation: ParallelAnimation {
        ScriptAction { script: entry.stop() }
        NumberAnimation { target: scene; property: "out"; to: 0; duration: 300; easing.type: Easing.OutQuad }
    }

    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    NumberAnimation {
        id: entry
        running: true
        target: scene
        property: "out"
        to: 1
        duration: 500
        easing.type: Easing.OutExpo
    }
    Rectangle {
        width: drawer.x + Theme.radius.offer
        height: scene.height
        color: Theme.color.cover
        opacity: scene.out

        Item {
            width: drawer.x
            height: parent.height

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text("sidemenu.leave")
            Accessible.onPressAction: scene.closeScene()

            TapArea { onTapped: scene.closeScene() }
        }
    }
    Panel {
        id: drawer

        readonly property real shownWidth: 380 + Stage.notch

        // Its corners lie outside the screen.
        x: scene.width - shownWidth * scene.out + swipe.offset
        y: -Theme.radius.offer
        width: shownWidth + Theme.radius.offer
        height: scene.height - 2 * y

        SwipeAway { id: swipe; onSwiped: scene.closeScene() }
        Item {
            x: Theme.space.inner
            y: -drawer.y
            width: 380 - 2 * x
            height: scene.height

            Headline {
                visible: !tabs.visible
                anchors.verticalCenter: close.verticalCenter
                x: Theme.space.row
                text: Tr.text("sidemenu.settings")
                font.pixelSize: Theme.size.popup
            }
            Tabs {
                id: tabs
                visible: SideMenu.rows.loginPage
                y: close.y
                width: close.x - Theme.space.tile
                height: close.height
                model: [Tr.text("sidemenu.settings"), Tr.text("login.sign_in")]
                onChosen: index => index === scene.tab ? scene.closeScene() : scene.tab = index
            }
            CloseButton {
                id: close
                x: parent.width - width - Theme.space.row
                y: 12
                onClicked: scene.closeScene()
            }
            Flickable {
                id: list
                anchors { fill: parent; topMargin: Theme.measure.topBar; leftMargin: -Theme.space.row; rightMargin: -Theme.space.row }
                clip: true
                contentHeight: (scene.atLogin ? login.height : settings.height) + Theme.space.card
                flickableDirection: Flickable.VerticalFlick
                interactive: contentHeight > height
                boundsBehavior: Flickable.StopAtBounds

                SettingsPage { id: settings; visible: !scene.atLogin; x: Theme.space.row; y: Theme.space.line; width: parent.width - 2 * x }
                LoginPage { id: login; visible: scene.atLogin; x: Theme.space.row; width: parent.width - 2 * x }
                ScrollMark { list: list }
            }
        }
    }
}
