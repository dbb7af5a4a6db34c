pragma ComponentBehavior: Bound

import QtQuick
import Casino.Profile
import Casino.Ui

/// Closes with "male", "female" or "na". Without a choice so far it is given an empty one.
StagePopup {
    id: scene

    property string selected: String(parameter.selected ?? "male")

    function wordFor(gender: string): string {
        return Tr.text(`profile.gender_${gender === "na" ? "diverse" : gender}_option`);
    }

    title: Tr.text("profile.gender")
    stage: "stages/rose"
    hero: "profile/gender/" + (selected || "na")
    ribbon: selected ? wordFor(selected) : ""
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("profile.confirm")
        onClicked: scene.closeScene(scene.selected || undefined)
    }

    Repeater {
        model: ["male", "female", "na"]

        ChoiceRow {
            required property string modelData

            width: parent?.width ?? 0
            text: scene.wordFor(modelData)
            picture: "profile/gender/" + modelData
            chosen: modelData === scene.selected
            onTapped: scene.selected = modelData
        }
    }
}
