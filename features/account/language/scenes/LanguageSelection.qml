pragma ComponentBehavior: Bound

import QtQuick
import Casino.Language
import Casino.Ui

/// Asks for a language and closes with its long locale. It changes nothing itself.
StagePopup {
    id: scene

    readonly property var languages: Languages.beginningWith(parameter.selectedLanguage ?? "")
    property string selected: languages[0]

    function nameOf(locale: string): string {
        return Tr.named("settings.lang_" + locale, Qt.locale(locale).nativeLanguageName);
    }

    title: Tr.text("language.title")
    stage: "stages/sea"
    hero: "language/globe"
    ribbon: nameOf(selected)
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.ok"); onClicked: scene.closeScene(scene.selected) }

    Repeater {
        model: scene.languages

        ChoiceRow {
            required property string modelData
            readonly property string flag: "sidemenu/languages/" + modelData

            width: parent?.width ?? 0
            text: scene.nameOf(modelData)
            picture: AssetManager.doesAddressableExist(flag) ? flag : "icons/language"
            chosen: modelData === scene.selected
            onTapped: scene.selected = modelData
        }
    }
}
