pragma ComponentBehavior: Bound

import QtQuick
import Casino.Language
import Casino.Ui

/// Asks for a language and closes with its long locale. It changes nothing itself.
StagePopup {
    id: scene

    readonly property var languages: Languages.beginningWith(parameter.selectedLanguage ?? "")
    property string selected: languages[0]

    title: Tr.text("language.title")
    stage: "stages/sea"
    hero: "language/globe"
    ribbon: Tr.text("settings.lang_" + selected)
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.ok"); onClicked: scene.closeScene(scene.selected) }

    Repeater {
        model: scene.languages

        ChoiceRow {
            required property string modelData
            readonly property string flag: "sidemenu/languages/" + modelData

            width: parent?.width ?? 0
            text: Tr.text("settings.lang_" + modelData)
            picture: AssetManager.doesAddressableExist(flag) ? flag : "icons/language"
            chosen: modelData === scene.selected
            onTapped: scene.selected = modelData
        }
    }
}
