pragma ComponentBehavior: Bound

import QtQuick
import Casino.Profile
import Casino.Ui

/// Closes with a calling code: that of a country of the list, or one that the player has typed.
PopupScene {
    id: scene

    readonly property string given: String(parameter.selected?.e164 ?? "")
    readonly property bool givenIsOther: (parameter.selected?.geoCountry ?? "Other") === "Other"
    /// Empty while the typed one is selected.
    property string selected: givenIsOther ? "" : given

    title: Tr.text("profile.phone_code")
    panelWidth: 760
    spacing: Theme.space.row
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("profile.confirm")
        onClicked: scene.selected || /^[0-9]{1,3}$/.test(other.text) ? scene.closeScene(scene.selected || "+" + other.text) : other.begin()
    }

    Item { width: 1; height: 1 }
    ChoiceRow {
        width: parent.width
        text: Tr.text("profile.country-name-other")
        picture: "profile/v2/images/pop-up/flags/other"
        chosen: scene.selected === ""
        textSize: Theme.size.tile
        onTapped: other.begin()

        Headline { x: other.x - width - Theme.space.row; anchors.verticalCenter: parent.verticalCenter; text: "+" }
        FormField {
            id: other
            x: parent.width - width - 64
            y: 8
            width: 220
            placeholder: Tr.text("profile.other_code")
            text: scene.givenIsOther ? scene.given.replace("+", "") : ""
            inputMethodHints: Qt.ImhDigitsOnly
            validator: RegularExpressionValidator { regularExpression: /[0-9]{0,3}/ }
            onEditingChanged: if (editing) scene.selected = ""
        }
    }
    GridView {
        id: countries
        width: parent.width + Theme.space.row
        height: 390
        cellWidth: width / 2
        cellHeight: Theme.measure.row + Theme.space.row
        clip: true
        boundsBehavior: Flickable.StopAtBounds
        model: PhoneCodesManager.listed(scene.given)
        delegate: ChoiceRow {
            required property countryCodeData modelData
            width: countries.cellWidth - Theme.space.row
            height: Theme.measure.row
            textSize: Theme.size.tile
            text: `${Tr.text(modelData.countrySlug)} (${modelData.e164})`
            picture: modelData.flagAddress
            chosen: modelData.e164 === scene.selected
            onTapped: {
                forceActiveFocus();
                scene.selected = modelData.e164;
            }
        }

        ScrollMark { list: countries }
    }
}
