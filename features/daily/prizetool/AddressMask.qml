pragma ComponentBehavior: Bound

import QtQuick
import Casino.PrizeTool
import Casino.Ui

/// Where the prize is to be sent. With the keyboard open the field that is typed in stands in the upper third.
Panel {
    id: mask

    readonly property real cell: (width - 2 * Theme.space.edge - Theme.space.card) / 2
    readonly property list<FormField> inputs: [
        firstName,
        lastName,
        street,
        streetNumber,
        postalCode,
        city,
        region,
        country,
        email,
        birthDay,
        birthMonth,
        birthYear
    ]

    readonly property var faults: PrizeTool.faults

    function texts(): var {
        const all = [];
        for (let i = 0; i < inputs.length; ++i)
            all.push(inputs[i].text);
        return all;
    }

    component Line: FormField {
        required property int field
        property FormField next

        width: mask.cell
        readOnly: PrizeTool.sending.busy
        maximumLength: 100
        refused: mask.faults.includes(field)
        onEdited: PrizeTool.clearFaults()
        onConfirmed: next ? next.begin() : InputMethod.hide()
    }

    transform: Translate {
        y: InputMethod.visible && mask.Window.activeFocusItem ? Math.min(0, 60 - mask.Window.activeFocusItem.mapToItem(mask, 0, 0).y) : 0

        Behavior on y { NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutCubic } }
    }

    Grid {
        x: Theme.space.edge
        y: 24
        columns: 2
        columnSpacing: Theme.space.card
        rowSpacing: 42

        Line { id: firstName; field: PrizeFields.FirstName; label: Tr.text("prizetool.first_name"); next: lastName }
        Line { id: lastName; field: PrizeFields.LastName; label: Tr.text("prizetool.last_name"); next: birthDay }
        Row {
            spacing: Theme.space.row

            Line {
                id: birthDay
                field: PrizeFields.BirthDay
                width: (mask.cell - 16) * 0.37
                label: Tr.text("prizetool.birthday")
                placeholder: Tr.text("prizetool.day")
                inputMethodHints: Qt.ImhDigitsOnly
                maximumLength: 2
                next: birthMonth
            }
            Line {
                id: birthMonth
                field: PrizeFields.BirthMonth
                refused: mask.faults.includes(PrizeFields.BirthDay) || mask.faults.includes(field)
                width: (mask.cell - 16) * 0.31
                label: Tr.text("prizetool.month")
                inputMethodHints: Qt.ImhDigitsOnly
                maximumLength: 2
                next: birthYear
            }
            Line {
                id: birthYear
                field: PrizeFields.BirthYear
                refused: birthMonth.refused
                width: (mask.cell - 16) * 0.32
                label: Tr.text("prizetool.year")
                inputMethodHints: Qt.ImhDigitsOnly
                maximumLength: 4
                next: email
            }
        }
        Line {
            id: email
            field: PrizeFields.Email
            label: Tr.text("prizetool.email")
            inputMethodHints: Qt.ImhEmailCharactersOnly
            next: street
        }
        Row {
            spacing: Theme.space.row

            Line {
                id: street
                field: PrizeFields.Street
                width: (mask.cell - 8) * 0.7
                label: Tr.text("prizetool.street")
                next: streetNumber
            }
            Line {
                id: streetNumber
                field: PrizeFields.StreetNumber
                refused: street.refused || mask.faults.includes(field)
                width: (mask.cell - 8) * 0.3
                label: Tr.text("prizetool.number")
                next: postalCode
            }
        }
        Row {
            spacing: Theme.space.row

            Line {
                id: postalCode
                field: PrizeFields.PostalCode
                width: (mask.cell - 8) * 0.36
                label: Tr.text("prizetool.postal_code")
                next: city
            }
            Line { id: city; field: PrizeFields.City; width: (mask.cell - 8) * 0.64; label: Tr.text("prizetool.city"); next: region }
        }
        Line { id: region; field: PrizeFields.State; label: Tr.text("prizetool.state"); next: country }
        Line {
            id: country
            field: PrizeFields.Country
            label: Tr.text("prizetool.country")
            Component.onCompleted: text = Tr.text("prizetool.germany")
        }
    }
    Label {
        x: Theme.space.edge
        y: mask.height - height - 20
        width: mask.width - 2 * x
        text: PrizeTool.message ? Tr.text(PrizeTool.message) : ""
        color: Ink.danger
        font.pixelSize: Theme.size.tile
        horizontalAlignment: Text.AlignHCenter
    }
}
