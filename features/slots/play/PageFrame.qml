import QtQuick
import Casino.Play
import Casino.Ui

/// The place of the game's page. While a popup lies over it the page rests, and its last picture stands in.
Item {
    id: frame

    property real ratio: 1

    readonly property bool failed: page.status === Loader.Error && GamePage.opened
    /// A covered page draws ahead, so that there is something to see when the cover goes.
    readonly property bool awake: PlayScene.uncovered || BaseScenes.covered

    onFailedChanged: if (failed) GamePage.giveUp()
    onAwakeChanged: {
        if (awake)
            page.visible = true;
        else
            still.scheduleUpdate();
    }

    Loader {
        id: page
        anchors.fill: parent
        active: GamePage.wanted
        source: String(GamePage.standIn) || "qrc:/qt/qml/Casino/Play/SlotPage.qml"
    }
    ShaderEffectSource {
        id: still
        anchors.fill: page
        visible: !frame.awake // nothing is drawn into a hidden one
        live: false
        sourceItem: page
        onScheduledUpdateCompleted: if (!frame.awake) page.visible = false
    }
    // Who taps twice on what lay above the page doesn't mean a round.
    TapPlate { anchors.fill: parent; interactable: false; guard: true }
}
