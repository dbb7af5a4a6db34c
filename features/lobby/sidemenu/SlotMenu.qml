import QtQuick
import Casino.GameList
import Casino.Ui

/// The games in a drawer at the left edge of its parent, for a lobby that shows something else.
Item {
    id: menu

    property alias categories: games.categories
    /// Stands above the games.
    property alias lead: games.lead
    /// Room at the top for a bar that lies over it.
    property real covered: 0
    readonly property bool isOpen: drawer.open

    function toggle() {
        isOpen ? collapse(false) : expand();
    }
    function expand() {
        drawer.move(true, 500, Easing.OutExpo);
    }
    function collapse(instant: bool) {
        drawer.move(false, instant ? 0 : 300, Easing.OutQuad);
    }
    function scrollToCategory(category: string) {
        games.scrollToCategory(category, 1000);
    }

    // On a tablet the handle stays beside what stands at the screen's right.
    width: Math.min(560, (parent?.width ?? 0) - 432) + Stage.notch
    height: parent?.height ?? 0
    x: -width

    NumberAnimation { id: slide; target: menu; property: "x" }
    TapPlate {
        id: drawer

        property bool open: false

        function move(opens: bool, duration: int, easing: int) {
            if (slide.running)
                return;
            open = opens;
            slide.to = opens ? 0 : -menu.width;
            slide.duration = duration;
            slide.easing.type = easing;
            slide.start();
        }

        look: "bar"
        interactable: false
        solid: true
        anchors.fill: parent
        visible: open || slide.running

        GameListView {
            id: games
            anchors { fill: parent; leftMargin: Stage.notch; topMargin: menu.covered }
            arrangement: GameList.Blocks
            inset: Theme.space.inner
            clip: true
        }
    }
    TapPlate {
        id: handle
        look: "icon"
        x: menu.width + (menu.isOpen ? 0 : Stage.notch) + Theme.space.row
        anchors.verticalCenter: parent.verticalCenter
        width: Theme.measure.touchAlone
        height: 112
        onTapped: menu.toggle()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("sidemenu.games")
        Accessible.onPressAction: handle.click()

        SkinableImage { address: "icons/free spins"; x: 10; y: 14; width: 44; height: 44 }
        Glyph {
            name: "next"
            color: Ink.main
            x: 19
            y: 68
            width: 26
            height: 26
            rotation: menu.isOpen ? 180 : 0

            Behavior on rotation { NumberAnimation { duration: 500; easing.type: Easing.OutQuad } }
        }
    }
}
