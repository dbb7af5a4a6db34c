pragma ComponentBehavior: Bound

import QtQuick
import Casino.Login
import Casino.Registration
import Casino.Ui

/// Invites the guest to an account of his own.
FeatureScene {
    id: scene

    readonly property var extraChips: parameter.ExtraChips ?? 0

    title: Tr.text("registration.title")
    backdrop: "registration/backdrop"
    apart: true
    world: [
        Invitation {
            x: 60 - scene.narrower / 8
            y: 100
            scale: 1 - scene.narrower / 1800
            bonus: Registration.bonusText(scene.extraChips)
        },
        Panel {
            x: 640 - scene.narrower * 0.6
            y: 104 + (592 - height) / 2
            width: 580 - scene.narrower * 0.3
            height: column.height + 56

            Column {
                id: column
                x: 28
                y: 28
                width: parent.width - 56
                spacing: Theme.space.tile

                Headline {
                    width: parent.width
                    text: Tr.text("registration.offer", {amount: Registration.bonusText(scene.extraChips)})
                    font.pixelSize: Theme.size.popup
                }
                Repeater {
                    model: [
                        ["icons/lock", "registration.safe"],
                        ["icons/phone", "registration.devices"],
                        ["icons/gift", "registration.gifts"]
                    ]

                    Plate {
                        id: reason
                        required property var modelData
                        look: "row"
                        width: column.width
                        height: 68

                        SkinableImage { x: 12; y: 8; width: 52; height: 52; address: reason.modelData[0] }
                        Label {
                            x: 80
                            width: reason.width - 96
                            anchors.verticalCenter: parent.verticalCenter
                            text: Tr.text(reason.modelData[1])
                            font.pixelSize: Theme.size.tile
                        }
                    }
                }
                DefaultButton {
                    width: parent.width
                    height: Theme.measure.hero
                    kind: DefaultButton.Primary
                    text: Tr.text("registration.with_email")
                    onClicked: ScenesManager.showOverlayScene("emailregistration/scenes/emailregistration", {ExtraChips: scene.extraChips})
                }
                Label {
                    id: others
                    property bool hasFailed: false
                    visible: providers.count > 0
                    width: parent.width
                    horizontalAlignment: Text.AlignHCenter
                    text: Tr.text(hasFailed ? "login.alert_login_failed" : "registration.or")
                    color: hasFailed ? Ink.danger : Ink.soft
                }
                SsoButtons {
                    id: providers
                    width: parent.width
                    onBegun: others.hasFailed = false
                    onSignInFailed: others.hasFailed = true
                }
            }
        }
    ]
}
