import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The card beside the chosen stop. From one stop to the next it turns over.
Item {
    id: card

    /// "task", "reward" and the like; empty while there is none.
    property string kind
    property chapterNodeData node
    property ChapterMap map
    property bool starting: false
    /// On which side of its stop it stands.
    property bool atRight: false
    property string shownKind
    readonly property string file: (
        {
            task: "TaskBody.qml",
            plus: "TaskBody.qml",
            reward: "RewardBody.qml",
            multiplier: "TimeBody.qml",
            shortcut: "TimeBody.qml",
            event: "CompassBody.qml",
            endpoint: "EndpointBody.qml"
        }
    )[shownKind]
        ?? ""
    property chapterNodeData shownNode

    signal playWanted
    signal closeWanted

    function follow() {
        if (kind !== "" && kind !== node.kind)
            return; // the kind and the stop of a choice come one after the other
        if (kind === "") {
            fade.to = 0;
            fade.restart();
        } else if (opacity > 0 && shownNode.index !== node.index) {
            flip.restart();
        } else {
            show();
        }
    }
    function show() {
        const other = shownKind !== kind;
        if (other && body.item)
            body.item.node = shownNode; // it leaves with what it has shown
        shownNode = node;
        shownKind = kind;
        if (other)
            body.setSource(file, {node: shownNode, map: map});
        fade.to = 1;
        fade.restart();
    }

    objectName: ({plus: "plus-task-card", endpoint: "chest-progress"})[shownKind] ?? "task-card"
    width: 340
    height: panel.height
    opacity: 0
    visible: opacity > 0
    enabled: kind !== ""
    onKindChanged: follow()
    onNodeChanged: if (kind !== "") follow()

    transform: Scale { id: turn; origin.x: card.width / 2 }
    NumberAnimation { id: fade; target: card; property: "opacity"; duration: Theme.motion.screen }
    SequentialAnimation {
        id: flip
        NumberAnimation { target: turn; property: "xScale"; to: 0; duration: 150; easing.type: Easing.InQuad }
        ScriptAction { script: if (card.kind !== "") card.show() }
        NumberAnimation { target: turn; property: "xScale"; to: 1; duration: 150; easing.type: Easing.OutQuad }
    }
    Plate {
        look: "card tail"
        rotation: 45
        width: 32
        height: 32
        x: card.atRight ? -14 : card.width - 18
        y: panel.height / 2 - 16
    }
    Card {
        id: panel
        width: parent.width
        height: Math.max(160, (body.item as Item)?.height ?? 0) + 48

        Loader {
            id: body
            x: 20
            y: 30
            onLoaded: {
                item.node = Qt.binding(() => card.shownNode);
                item.map = Qt.binding(() => card.map);
                item.starting = Qt.binding(() => card.starting);
            }
        }
        Connections {
            target: body.item
            ignoreUnknownSignals: true
            function onPlayWanted() {
                card.playWanted();
            }
        }
    }
    SkinableImage {
        visible: card.shownKind === "task" || card.shownKind === "plus" || card.shownKind === "reward"
        address: "journeyworlds/chapter/tasks/task-tab-" + card.shownNode.tone
        x: 20
        y: -14

        Caption {
            anchors.fill: parent
            text: Theme.buttonText(Tr.text(card.shownNode.plusNode ? "journey-worlds.plus" : card.shownNode.difficultyKey))
            size: 19
            color: AssetManager.color("journeyworlds/palette/tabInk")
        }
    }
    CloseButton {
        objectName: "card-close"
        width: 44
        height: 44
        x: card.width - width / 2 - 10
        y: -14
        onClicked: card.closeWanted()
    }
}
