import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// A word from the journey.
StagePopup {
    id: scene

    readonly property string error: !parameter.message ? "No message provided." : !parameter.title ? "No title provided." : ""

    title: parameter.title ?? ""
    text: parameter.message ?? ""
    stage: "stages/sea"
    hero: "journeyworlds/guide/totem"
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.ok"); onClicked: scene.closeScene() }
    Component.onCompleted: {
        if (error === "")
            return;
        console.error("Notification Scene: " + error);
        closeScene();
    }
}
