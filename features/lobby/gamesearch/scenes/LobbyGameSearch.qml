import QtQuick
import Casino.GameList
import Casino.GameSearch
import Casino.Ui

/// Every game of the casino, and fewer with each letter.
OverlayScene {
    id: scene

    title: Tr.text("search.title")
    focus: true

    function show(kind: int) {
        games.jumpToStart();
        entrance.play(games.firstIcons(entrance.most), kind);
    }

    Keys.onPressed: event => {
        if (event.key === Qt.Key_Backspace)
            search.text = search.text.slice(0, -1);
        else if (event.text >= " " && event.key !== Qt.Key_Delete)
            search.text += event.text;
        else
            return;
        event.accepted = true;
    }

    GameSearch {
        id: search
        onFound: scene.show(isRecommended ? Entrance.Recommended : Entrance.Found)
    }
    GameListView {
        id: games

        /// For what stands out over the icons.
        readonly property real edge: 16

        x: -edge
        y: -edge
        arrangement: GameList.Blocks
        categories: search.results
        perRow: width < 600 ? 2 : 3 // on a tablet
        titles: false
        closes: false
        inset: edge
        lead: Item { width: 1; height: games.edge }
        width: parent.width - keyboard.width - Theme.space.group + 2 * edge
        height: parent.height + Theme.space.edge + edge
        clip: true
        Component.onCompleted: scene.show(Entrance.Opened)
    }
    Panel {
        visible: search.isEmpty
        anchors.centerIn: games
        width: Math.min(600, games.width - 2 * games.edge)
        height: nothing.height + 2 * Theme.space.edge

        EmptyState {
            id: nothing
            anchors.centerIn: parent
            width: parent.width - 2 * Theme.space.inner
            title: Tr.text("search.nothing")
            text: Tr.text("search.nothing_hint")
            action: Tr.text("search.show_all")
            onClicked: search.text = ""
        }
    }
    Well {
        id: output
        x: parent.width - width
        width: keyboard.width
        height: Theme.measure.field

        Headline {
            x: 22
            width: parent.width - 2 * x
            height: parent.height
            text: search.text
            verticalAlignment: Text.AlignVCenter
            wrapMode: Text.NoWrap
            fontSizeMode: Text.FixedSize
            elide: Text.ElideLeft
        }
        Label {
            x: 22
            height: parent.height
            visible: search.text === ""
            text: Tr.text("search.hint")
            color: Ink.quiet
            verticalAlignment: Text.AlignVCenter
        }
    }
    SearchKeyboard {
        id: keyboard
        x: output.x
        y: output.height + Theme.space.card
        height: parent.height - y
        onTyped: text => search.text += text
        onErased: search.text = search.text.slice(0, -1)
        onRecommended: search.recommend()
    }
    Entrance {
        id: entrance
        anchors.fill: parent
        origin: Qt.point(keyboard.x + keyboard.width / 2, height - 30)
    }
}
