pragma ComponentBehavior: Bound

import QtQuick
import Casino.Profile
import Casino.Ui

/// Closes with "male", "female" or "na".
PopupScene {
    id: scene

    property string selected: String(parameter.selected ?? "male")

    title: Tr.text("profile.gender")
    spacing: Theme.space.row
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("profile.confirm")
        onClicked: scene.closeScene(scene.selected)
    }

    Item { width: 1; height: 1 }
    Repeater {
        model: ["male", "female", "na"]

        ToggleItem {
            required property string modelData
            width: parent.width
            text: Tr.text(`profile.gender_${modelData === "na" ? "diverse" : modelData}_option`)
            picture: "profile/gender/" + modelData
            selected: modelData === scene.selected
            onTapped: scene.selected = modelData
        }
    }
}
