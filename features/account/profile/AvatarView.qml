import QtQuick
import Casino.Profile
import Casino.Ui

/// The dressing room: the mirror, and beside it all that can be put on.
ProfilePage {
    id: view

    readonly property DressingRoom room: Profile.room
    readonly property var tabNames: ["pictures", "hats", "frames", "effects"]

    Connections {
        target: view.room

        function onPutOn(kind: string) {
            mannequin.show(kind);
        }
        function onBought() {
            mannequin.sparkle();
        }
        function onListChosen() {
            rack.begin();
        }
    }
    Item {
        x: view.stageX - 260 * scale
        y: view.narrower > 0 ? 96 : 0
        transformOrigin: Item.TopLeft
        scale: 1 - view.narrower / 2300

        SkinableImage { y: 56; address: "profile/mirror" }
        Mannequin { id: mannequin; x: 161; y: 267; player: view.room.preview }
        NameLabel {
            x: 120
            y: 494
            width: 280
            text: UserData.userName
            color: Theme.inkOn("tile violet").main
            font.family: Theme.font.display
            font.pixelSize: Theme.size.popup
            minimumPixelSize: Theme.size.least
            horizontalAlignment: Text.AlignHCenter
        }
    }
    UploadButton { x: view.stageX - 206; y: 632; width: 252; height: 62; letterShare: 0.36 }
    DefaultButton {
        x: view.stageX + 58
        y: 632
        width: 148
        height: 62
        letterShare: 0.36
        text: Tr.text("profile.reset")
        interactable: view.room.loading.state === Loading.Ready
        onClicked: view.room.reset()
    }
    Panel {
        x: view.panelX
        y: view.panelY
        width: parent.width - x - 24
        height: 696 - y

        Tabs {
            id: tabs
            x: Theme.space.inner
            y: x
            width: parent.width - 2 * x
            height: 60
            model: view.tabNames.map(name => Tr.text("profile." + name))
            icons: view.tabNames.map(name => "profile/tabs/" + name)
            onChosen: index => view.room.tab = index

            Binding on current { value: view.room.tab }
        }
        LoadingView {
            anchors { fill: parent; topMargin: tabs.y + tabs.height + 4; bottomMargin: 4 }
            loading: view.room.loading
            rows: false

            Rack {
                id: rack
                anchors.fill: parent
                headroom: Theme.measure.touch
                items: view.room.items
                onTapped: key => view.room.tap(key)
            }
            Row {
                x: Theme.space.inner
                y: 2 - 16 * (1 - opacity)
                spacing: Theme.space.inner
                visible: opacity > 0
                opacity: rack.atTop ? 1 : 0

                Behavior on opacity {
                    NumberAnimation { duration: Theme.motion.hide }
                }
                FilterToggle { text: Tr.text("profile.mine"); on: view.room.showsMine; onTapped: view.room.showsMine = !on }
                FilterToggle { text: Tr.text("profile.for_sale"); on: view.room.showsForSale; onTapped: view.room.showsForSale = !on }
            }
        }
    }
}
