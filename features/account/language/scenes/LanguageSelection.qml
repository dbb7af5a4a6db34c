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

        TapPlate {
            id: row

            required property string modelData
            readonly property bool isOn: modelData === scene.selected
            readonly property string flag: "sidemenu/languages/" + modelData

            look: isOn ? "own" : "row"
            width: parent?.width ?? 0
            height: 72
            onTapped: scene.selected = modelData

            Accessible.role: Accessible.RadioButton
            Accessible.name: name.text
            Accessible.checked: isOn
            Accessible.onPressAction: row.click()

            SkinableImage { x: 16; y: 8; width: 56; height: 56; address: AssetManager.doesAddressableExist(row.flag) ? row.flag : "icons/language" }
            Label {
                id: name
                x: 90
                width: row.width - 150
                anchors.verticalCenter: parent.verticalCenter
                text: Tr.text("settings.lang_" + row.modelData)
                font.pixelSize: Theme.size.title
            }
            Tick { visible: row.isOn; x: row.width - 54; y: 18; width: 36; height: 36 }
        }
    }
}
