pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Ui

/// Founds a club in three steps, or changes the player's own. The banner follows each of them.
Item {
    id: page

    property bool isNew: true
    property int step: 0
    readonly property int lastStep: 2
    readonly property string faultText: form.fault ? Tr.text(form.fault, {amount: form.faultAmount}) : ""
    readonly property bool misnamed: form.fault.startsWith("clubs.reg_text_")

    signal sectionWanted(string name)

    function showFault() {
        step = ({"clubs.reg_no_logo": 1, "clubs.reg_no_language": 2, "clubs.reg_level_too_high": 2})[form.fault] ?? 0;
        if (step === 0)
            (form.fault === "clubs.reg_description_too_long" ? description : name).begin();
    }

    onStepChanged: turning.restart()

    Timer { id: turning; interval: 350 }
    ClubForm { id: form; isNew: page.isNew }
    ClubCard { id: preview; y: 24; width: Math.min(370, page.width * 0.34); height: width * 1.44; club: form.club }
    Panel {
        id: panel
        x: preview.width + Theme.space.edge
        width: page.width - x
        height: page.height

        Row {
            x: Theme.space.edge
            y: 18
            width: parent.width - 2 * x

            Headline {
                width: parent.width - dots.width
                text: Tr.text(["clubs.step_name", "clubs.step_logo", "clubs.step_rules"][page.step])
                font.pixelSize: Theme.size.popup
            }
            PageDots { id: dots; count: 3; current: page.step; onChosen: step => page.step = step }
        }
        Column {
            visible: page.step === 0
            x: Theme.space.edge
            y: 82
            width: parent.width - 2 * x
            spacing: Theme.space.edge

            FormField {
                id: name
                width: parent.width
                label: Tr.text("clubs.name")
                text: form.name
                maximumLength: 20
                hint: page.misnamed ? page.faultText : " " // keeps the line free, so that the field below doesn't move
                error: page.misnamed && form.name !== "" ? hint : ""
                onEdited: form.name = text
            }
            FormField {
                id: description
                width: parent.width
                label: Tr.text("clubs.description")
                text: form.description
                maximumLength: 100
                onEdited: form.description = text
            }
        }
        GridView {
            id: crests

            readonly property int columns: 6
            readonly property real room: panel.height - 226

            visible: page.step === 1
            x: (panel.width - width) / 2
            y: 84
            width: columns * cellWidth
            height: room
            clip: contentHeight > height
            boundsBehavior: Flickable.StopAtBounds
            // A few logos fill the panel, more are scrolled.
            cellWidth: Math.min(
                136,
                (panel.width - 2 * Theme.space.edge) / columns,
                Math.max(96, room / Math.ceil(form.logos.length / columns))
            )
            cellHeight: cellWidth
            model: form.logos
            delegate: TapPlate {
                id: crest

                required property string modelData
                required property int index
                readonly property bool isChosen: modelData === form.logo

                look: isChosen ? "own" : ""
                width: crests.cellWidth
                height: crests.cellHeight
                onTapped: form.logo = modelData

                Accessible.role: Accessible.RadioButton
                Accessible.name: Tr.text("clubs.logo") + " " + (index + 1)
                Accessible.checked: isChosen
                Accessible.onPressAction: crest.click()

                ClubLogo { anchors.fill: parent; anchors.margins: 6; logo: crest.modelData }
            }

            ScrollMark { list: crests }
        }
        Column {
            visible: page.step === 2
            x: Theme.space.edge
            y: 82
            width: parent.width - 2 * x
            spacing: Theme.space.tile

            TapPlate {
                id: language
                look: "row"
                width: parent.width
                height: 72
                onTapped: ScenesManager.ask(
                    "languageselection/scenes/languageselection",
                    {selectedLanguage: form.locale},
                    chosen => { if (chosen) form.locale = chosen; }
                )

                Accessible.role: Accessible.Button
                Accessible.name: Tr.text("clubs.language")
                Accessible.description: spoken.text
                Accessible.onPressAction: language.click()

                Label { x: 20; anchors.verticalCenter: parent.verticalCenter; width: parent.width * 0.45; text: Tr.text("clubs.language") }
                SkinableImage {
                    readonly property string flag: "clubs/icons/flags/" + form.locale

                    x: parent.width * 0.5
                    anchors.verticalCenter: parent.verticalCenter
                    width: 40
                    height: 40
                    address: AssetManager.doesAddressableExist(flag) ? flag : "icons/language"
                }
                Label {
                    id: spoken
                    x: parent.width * 0.5 + 52
                    width: parent.width - x - 50
                    anchors.verticalCenter: parent.verticalCenter
                    text: form.locale ? Tr.named("settings.lang_" + form.locale, Qt.locale(form.locale).nativeLanguageName) : ""
                }
                Glyph {
                    name: "next"
                    color: Ink.soft
                    x: parent.width - 40
                    anchors.verticalCenter: parent.verticalCenter
                    width: 24
                    height: 24
                }
            }
            Plate {
                look: "row"
                width: parent.width
                height: 72

                Label {
                    x: 20
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width * 0.45
                    text: Tr.text("clubs.least_level")
                }
                LevelSetting {
                    x: parent.width - width - 14
                    anchors.verticalCenter: parent.verticalCenter
                    level: form.levelMin
                    onWanted: level => form.levelMin = level
                }
            }
            Setting {
                width: parent.width
                height: 72
                text: Tr.text("clubs.private_club")
                imageAddress: "clubs/icons/private_ico"
                offImageAddress: "clubs/icons/public_ico"
                isOn: form.isPrivate
                onToggled: on => form.isPrivate = on
            }
        }
        Label {
            x: Theme.space.edge
            y: panel.height - 126
            width: parent.width - 2 * x
            text: page.misnamed && page.step === 0 ? "" : page.faultText
            color: form.name === "" ? Ink.soft : Ink.danger
        }
        ButtonRow {
            x: Theme.space.edge
            y: panel.height - height - Theme.space.edge
            width: parent.width - 2 * x
            // after a page has turned, so that a double tap doesn't press the next page's button
            enabled: !turning.running

            DefaultButton {
                visible: !page.isNew
                text: Tr.text("clubs.discard")
                onClicked: page.sectionWanted("overview")
            }
            DefaultButton {
                visible: page.isNew && page.step > 0
                text: Tr.text("clubs.step_back")
                onClicked: --page.step
            }
            DefaultButton {
                visible: page.step < page.lastStep
                kind: page.isNew ? DefaultButton.Primary : DefaultButton.Secondary
                text: Tr.text("div.next")
                onClicked: ++page.step
            }
            DefaultButton {
                visible: !page.isNew || page.step === page.lastStep
                kind: DefaultButton.Primary
                text: Tr.text(page.isNew ? "clubs.create" : "clubs.save")
                follows: ClubMembership.saving
                onClicked: form.fault ? page.showFault() : form.save()
            }
        }
    }
}
