import QtQuick
import Casino.AddressForm
import Casino.Profile
import Casino.Ui

OverlayScene {
    id: scene

    readonly property var reward: RewardHelper.of(AddressForm.rewards)[0]

    function goBack() {
        AddressForm.cancel();
    }

    title: Tr.text("address.title")

    Panel {
        id: sheet

        readonly property real cell: (width - 2 * Theme.space.edge - Theme.space.card) / 2

        x: Math.max(0, (parent.width - width - Theme.space.card - parcel.width) / 2)
        width: Math.min(960, parent.width - parcel.width - Theme.space.card)
        height: parent.height
        // With the keyboard open the field stands in the upper third.
        y: InputMethod.visible && Window.activeFocusItem ? Math.min(0, 60 - Window.activeFocusItem.mapToItem(sheet, 0, 0).y) : 0

        Behavior on y { NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutCubic } }

        Headline {
            x: Theme.space.edge + 4
            y: Theme.space.tile
            width: why.x - x - Theme.space.card
            height: 76
            verticalAlignment: Text.AlignVCenter
            text: Tr.text(
                "address.main_text",
                {amount: scene.reward?.phrase ?? ""}
            )
        }
        IconButton {
            id: why
            x: sheet.width - width - Theme.space.edge
            y: Theme.space.edge
            glyph: "info"
            name: Tr.text("address.why")
            onClicked: info.toggle()
        }
        Grid {
            id: form
            x: Theme.space.edge
            y: 88
            columns: 2
            columnSpacing: Theme.space.card

            readonly property var lines: [forename, lastname, street, city, zip, region, country, phone]

            AddressField {
                id: forename
                width: sheet.cell
                field: LayerFields.FirstName
                label: Tr.text("profile.forename")
                next: lastname
            }
            AddressField { id: lastname; width: sheet.cell; field: LayerFields.LastName; label: Tr.text("profile.lastname"); next: street }
            AddressField { id: street; width: sheet.cell; field: LayerFields.StreetAddress; label: Tr.text("address.street"); next: city }
            AddressField { id: city; width: sheet.cell; field: LayerFields.City; label: Tr.text("profile.city"); next: zip }
            AddressField { id: zip; width: sheet.cell; field: LayerFields.ZipCode; label: Tr.text("profile.zip"); next: region }
            AddressField { id: region; width: sheet.cell; field: LayerFields.State; label: Tr.text("profile.state"); next: country }
            AddressField { id: country; width: sheet.cell; field: LayerFields.Country; label: Tr.text("profile.country"); next: phone }
            Row {
                spacing: Theme.space.row

                PhoneCodeButton { id: code; code: AddressForm.phoneCode; used: phone.text !== ""; onClicked: AddressForm.choosePhoneCode() }
                AddressField {
                    id: phone
                    width: sheet.cell - code.width - Theme.space.row
                    field: LayerFields.Phone
                    label: Tr.text("profile.phone")
                    inputMethodHints: Qt.ImhDigitsOnly
                    validator: RegularExpressionValidator { regularExpression: /\d{0,20}/ }
                }
            }
        }
        Label {
            x: privacy.x + privacy.width + Theme.space.edge
            width: sheet.width - x - Theme.space.edge
            anchors.verticalCenter: privacy.verticalCenter
            horizontalAlignment: Text.AlignRight
            text: AddressForm.refusal
            color: Ink.danger
        }
        TapPlate {
            id: privacy
            x: Theme.space.edge + 4
            y: sheet.height - height - Theme.space.edge
            width: link.width
            height: 52
            onTapped: AddressForm.openPrivacyPolicy()

            Accessible.role: Accessible.Link
            Accessible.name: link.text
            Accessible.onPressAction: privacy.click()

            Label { id: link; anchors.centerIn: parent; text: Tr.text("address.privacy"); color: Ink.soft; font.underline: true }
        }
        Popup {
            id: info
            x: why.x + why.width - width
            y: why.y + why.height + Theme.space.tile
            width: tip.width
            height: tip.height
            name: tip.text
            onVisibleChanged: if (visible) appearing.restart()

            Tip { id: tip; text: Tr.text("address.info"); pointsAt: width - why.width / 2 }
            NumberAnimation { id: appearing; target: tip; property: "opacity"; from: 0; to: 1; duration: 500 }
        }
    }
    ParcelCard {
        id: parcel
        x: sheet.x + sheet.width + Theme.space.card
        width: 348
        height: parent.height
        reward: scene.reward
        onSaveWanted: {
            const empty = form.lines.find(line => line.text.trim() === "");
            empty ? empty.ask() : AddressForm.save();
        }
    }
}
