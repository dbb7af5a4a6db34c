pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The accounts that this device knows at a company, the one that was used last on top. It closes with the name of the
/// chosen one. After a start it may come unasked: then the device hasn't kept the player signed in.
PopupScene {
    id: scene

    readonly property string last: parameter.last ?? ""

    title: Tr.text("outside.sign_in_with", {company: parameter.company ?? ""})

    Label {
        width: parent.width
        text: scene.last ? Tr.text("outside.sign_in_again", {name: scene.last}) : Tr.text("outside.choose_account")
        color: Ink.soft
    }
    Repeater {
        model: Array.from([
            { name: "Nova", picture: "avatars/fox" },
            { name: "Orion", picture: "avatars/owl" },
            { name: "Luna", picture: "avatars/cat" }
        ]).sort((one, other) => (other.name === scene.last) - (one.name === scene.last))

        TapPlate {
            id: account
            required property var modelData
            look: "row"
            width: parent.width
            height: Theme.measure.row
            onTapped: scene.closeScene(modelData.name)

            Accessible.role: Accessible.Button
            Accessible.name: modelData.name
            Accessible.onPressAction: account.click()

            AvatarDisc {
                id: face
                address: account.modelData.picture
                x: 12
                anchors.verticalCenter: parent.verticalCenter
            }
            Column {
                anchors.verticalCenter: parent.verticalCenter
                x: face.x + face.width + 16

                NameLabel { text: account.modelData.name }
                NameLabel { text: account.modelData.name.toLowerCase() + "@example.com"; color: Ink.soft; font.pixelSize: Theme.size.small }
            }
        }
    }
}
