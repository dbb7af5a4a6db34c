import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// Tells of a season, and shows its trailer. With the action "open_feature" the journey opens behind it.
StagePopup {
    id: scene

    readonly property string video: {
        const name = "journeyworlds/videos/" + (parameter.videoName ?? "");
        const local = name + "_" + LocalizationManager.locale;
        return String(ScenesManager.viewAt(local)) !== "" ? local : String(ScenesManager.viewAt(name + "_en")) !== "" ? name + "_en" : "";
    }
    readonly property bool hasDates: parameter.startDate !== undefined && parameter.endDate !== undefined && parameter.startDate > 0
    property bool playing: false

    function day(time: var): string {
        return Format.date(new Date(time));
    }
    function end() {
        closeScene();
        if (parameter.action === "open_feature")
            JourneyWorlds.openMainScene();
    }

    title: Tr.text("journey-worlds.announce_title")
    text: Tr.text("journey-worlds.announce_text")
    stage: "stages/sea"
    hero: "journeyworlds/journey-finished/visual-journey-finished"
    perks: [
        {picture: "journeyworlds/compass icon", text: Tr.text("journey-worlds.secrets")},
        {picture: "common/chest", text: Tr.text("journey-worlds.rewards")}
    ]
    buttons: DefaultButton {
        visible: scene.video !== ""
        kind: DefaultButton.Primary
        text: Tr.text("journey-worlds.watch_trailer")
        onClicked: scene.playing = true
    }

    Label {
        visible: scene.hasDates
        width: parent.width
        color: Ink.value
        text: scene.hasDates
            ? Tr.text(
                "journey-worlds.announce_dates",
                {date1: scene.day(scene.parameter.startDate), date2: scene.day(scene.parameter.endDate)}
            )
            : ""
    }
    SkinablePrefab {
        id: trailer
        parent: scene
        anchors.fill: parent
        z: 1
        address: scene.playing ? scene.video : ""

        Connections {
            target: trailer.item
            ignoreUnknownSignals: true
            function onEnded() {
                scene.end();
            }
        }
    }
}
