pragma ComponentBehavior: Bound

import QtQuick
import Casino.Login
import Casino.Ui

/// The way into an account other than the guest's. Who has to sign in finds only the way out of the client behind it.
Scene {
    id: scene

    readonly property bool mustSignIn: "ReloadOnClose" in parameter
    /// Somebody who plays as a guest opened it, and may fear for his chips.
    readonly property bool leavesGuest: mustSignIn ? form.mayBeLinked : UserData.isGuest
    readonly property real panelLeft: width - Stage.notch - 24 - panel.width
    readonly property bool isSigningIn: form.busy
    property string providerError

    undisturbed: true // who types wants to see it

    function goBack() {
        if (mustSignIn)
            form.askToLeave();
        else
            closeScene();
    }

    /// The fields confirm for themselves, and pass the key on.
    function confirm() {
        if (!mail.editing && !password.editing)
            send.clicked();
    }

    // No binding: it would undo what is typed.
    Component.onCompleted: if (mustSignIn) mail.text = form.knownMail
    onIsSigningInChanged: if (isSigningIn) providerError = "" // that was another way
    seeThrough: false
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }

    Keys.onEscapePressed: goBack()
    Keys.onBackPressed: goBack()
    Keys.onReturnPressed: confirm()
    Keys.onEnterPressed: confirm()
    Keys.onTabPressed: mail.begin()
    Keys.onUpPressed: mail.begin()
    Keys.onDownPressed: password.begin()

    LoginForm {
        id: form
        onPasswordRefused: {
            password.text = "";
            password.begin();
        }
    }
    // A light in its middle stands behind the name of the casino, not behind the panel.
    Scenery {
        readonly property real beyond: Theme.loading.lightInMiddle ? scene.width - 2 * (ways.x + ways.width / 2) : 0

        view: Scenery.Outdoors
        x: -beyond
        width: scene.width + beyond
        height: scene.height
    }
    Item {
        id: ways
        x: Stage.notch + 24
        width: scene.panelLeft - x - 24
        height: parent.height

        Repeater {
            model: [
                {art: "icons/gem", x: -0.4, y: 0.66, size: 84, turn: -14},
                {art: "icons/cherries", x: 0.4, y: 0.66, size: 92, turn: 10},
                {art: "icons/chips", x: -0.45, y: 0.3, size: 52, turn: -22},
                {art: "icons/chips", x: 0.45, y: 0.26, size: 48, turn: 18}
            ]

            SkinableImage {
                required property var modelData

                address: modelData.art
                x: ways.width * (0.5 + modelData.x) - width / 2
                y: others.y * modelData.y
                width: modelData.size
                height: width
                rotation: modelData.turn
            }
        }
        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            y: logo.y - height + 26
            address: "icons/crown"
            width: Math.min(132, logo.y + 10)
            height: width
        }
        Column {
            id: logo
            anchors.horizontalCenter: parent.horizontalCenter
            y: Math.max(24, (others.y - height) / 2 + 30)

            Repeater {
                model: Theme.logo(Device.regionLong)

                Lettering {
                    required property string modelData
                    required property int index
                    anchors.horizontalCenter: parent.horizontalCenter
                    width: Math.min(implicitWidth, ways.width)
                    text: modelData
                    look: index === 0 ? Theme.loading.letters : "gold"
                    size: 96
                    arc: index === 0 ? 0.1 : 0.05
                }
            }
        }
        Panel {
            id: others
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 24 }
            width: Math.min(528, parent.width)
            height: column.height + 48

            Column {
                id: column
                x: 24
                y: 24
                width: parent.width - 48
                spacing: 16

                Label {
                    visible: providers.count > 0
                    width: parent.width
                    horizontalAlignment: Text.AlignHCenter
                    text: scene.providerError || Tr.text("login.providers")
                    color: scene.providerError ? Ink.danger : Ink.soft
                }
                SsoButtons {
                    id: providers
                    width: parent.width
                    connectMethod: SsoAccess.LogIn
                    onBegun: scene.providerError = ""
                    onSignInFailed: code => scene.providerError = Tr.text("login.alert_login_failed")
                        + (code === -1 ? "" : "\nCode: " + code)
                }
                DefaultButton {
                    visible: "ShowGuestButton" in scene.parameter
                    width: parent.width
                    text: Tr.text("login.guest")
                    interactable: !form.busy
                    onClicked: form.playAsGuest()
                }
                Label {
                    visible: "ShowGuestButton" in scene.parameter || scene.leavesGuest
                    width: parent.width
                    horizontalAlignment: Text.AlignHCenter
                    text: Tr.text(scene.leavesGuest ? "login.guest_stays" : "login.guest_hint")
                    color: Ink.quiet
                    font.pixelSize: Theme.size.small
                    fontSizeMode: Text.FixedSize
                    wrapMode: Text.WordWrap
                }
            }
        }
    }
    Panel {
        id: panel
        x: scene.panelLeft
        // Above the keyboard, while there is one.
        y: InputMethod.visible ? 24 : Math.max(24, (scene.height - height) / 2)
        width: Math.min(576, scene.width * 0.56)
        height: send.y + send.height + 32

        Behavior on y { NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutCubic } }

        Headline {
            x: 24
            y: 28
            width: panel.width - close.width - 64
            text: Tr.text("login.headline")
            font.pixelSize: Theme.size.popup
        }
        CloseButton {
            id: close
            x: panel.width - width - 20
            y: 20
            onClicked: scene.mustSignIn ? form.beginAnew() : scene.closeScene()
        }
        FormField {
            id: mail
            x: 24
            y: 92
            width: panel.width - 48
            label: Tr.text("login.email")
            error: form.mailError ? Tr.text(form.mailError) : ""
            inputMethodHints: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase
            onEdited: form.begunAnew()
            onConfirmed: {
                send.clicked();
                if (form.passwordError)
                    password.begin();
            }
            Keys.onTabPressed: password.begin()
            Keys.onDownPressed: password.begin()
        }
        FormField {
            id: password
            x: 24
            y: mail.y + mail.height + 16
            width: panel.width - 48
            label: Tr.text("login.password")
            error: form.passwordError ? Tr.text(form.passwordError) : ""
            secret: true
            inputMethodHints: Qt.ImhSensitiveData
            onEdited: form.begunAnew()
            onConfirmed: send.clicked()
            Keys.onTabPressed: mail.begin()
            Keys.onUpPressed: mail.begin()
        }
        TapPlate {
            id: forgotten

            property string asked
            /// Another address gets a mail of its own, also when it is typed while the first is on its way.
            readonly property bool isSent: form.mailSent && mail.text === asked

            x: 24
            y: password.y + password.height + 8
            width: panel.width - 48
            height: Math.max(Theme.measure.touch, hint.height)
            interactable: !form.busy && !isSent
            onTapped: {
                asked = mail.text;
                form.recoverPassword(asked);
            }

            Accessible.role: Accessible.Link
            Accessible.name: hint.text
            Accessible.onPressAction: forgotten.click()

            Label {
                id: hint
                width: parent.width
                anchors.verticalCenter: parent.verticalCenter
                text: Tr.text(forgotten.isSent ? "login.mail_sent" : "login.forgot_password")
                color: forgotten.isSent ? Ink.done : Ink.link
                font.pixelSize: Theme.size.small
                fontSizeMode: Text.FixedSize
                wrapMode: Text.WordWrap
            }
        }
        DefaultButton {
            id: send
            x: 24
            y: forgotten.y + forgotten.height + 12
            width: panel.width - 48
            height: 72
            kind: DefaultButton.Primary
            text: Tr.text(form.busy ? "login.signing_in" : "login.sign_in")
            interactable: !form.busy
            onClicked: form.signIn(mail.text, password.text)
        }
    }
}
