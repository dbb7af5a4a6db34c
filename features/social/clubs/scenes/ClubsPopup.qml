pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Ui

/// Every notice and question of the clubs. A notice goes by itself; a question closes with the choice.
StagePopup {
    id: scene

    readonly property var about: parameter.popupData ?? ({})
    readonly property bool isNotice: !about.title
    readonly property bool waits: about.icon === "wait"
    readonly property string message: about.message
        || String(about.text ?? "").split("\n").filter(key => key).map(key => Tr.text(key, about.values ?? {})).join("\n")

    function answer(choice: string) {
        closeScene({choice: choice, checked: box.checked});
    }

    needs: ["popupData"]
    closable: about.closable ?? true
    Accessible.role: Accessible.Dialog
    Accessible.name: title || message
    data: Timer { interval: 3000; running: scene.isNotice; onTriggered: scene.closeScene() }
    title: isNotice ? "" : Tr.text(about.title)
    text: isNotice ? "" : message
    perks: about.text === "clubs.popup_question_text_leave_club"
        ? [{picture: "clubs/icons/jackpot", text: Tr.text("clubs.jackpot")}, {picture: "icons/key", text: Tr.text("clubs.keys_found")}]
        : []
    buttonHeight: Theme.measure.button
    stage: about.club || about.userId ? "clubs/stage"
        : waits ? "stages/violet"
        : about.icon === "positive" ? "stages/forest"
        : "stages/rose"
    actors: [
        // A notice goes by a tap anywhere: on all of the screen, and on its words.
        TapArea {
            visible: scene.isNotice && scene.closable
            anchors.margins: -scene.width
            onTapped: scene.closeScene()

            Accessible.role: Accessible.StaticText
            Accessible.name: scene.message
        },
        SkinableImage {
            id: sign
            visible: !scene.about.club && !scene.about.userId
            x: 64
            y: 138
            width: 180
            height: 180
            address: scene.isNotice ? "clubs/popups/" + (scene.about.icon ?? "positive")
                : scene.about.checkbox ? "icons/gift"
                : "icons/crown"

            RotationAnimation on rotation {
                from: 0
                to: 360
                duration: 2000
                loops: Animation.Infinite
                running: scene.waits && scene.isNotice
            }
        },
        ClubCard { visible: !!scene.about.club; x: 14; y: 30; width: 280; height: 402; club: scene.about.club },
        MemberPortrait {
            visible: !!scene.about.userId
            x: 44
            y: 104
            scale: 2
            transformOrigin: Item.TopLeft
            opacity: 1
            member: Clubs.memberCard(scene.about.userId ?? "")
        }
    ]
    buttons: [
        DefaultButton {
            visible: !!scene.about.decline
            text: scene.about.decline ? Tr.text(scene.about.decline) : ""
            costs: scene.about.decline === "clubs.popup_button_reject"
            onClicked: scene.answer("declined")
        },
        DefaultButton {
            visible: !!scene.about.confirm
            kind: DefaultButton.Primary
            text: scene.about.confirm ? Tr.text(scene.about.confirm) : ""
            costs: !!scene.about.decline
            onClicked: scene.answer("confirmed")
        }
    ]

    Item {
        visible: scene.isNotice
        width: parent.width
        height: 400
        Accessible.role: Accessible.StaticText
        Accessible.name: scene.message

        TapArea { visible: scene.closable; onTapped: scene.closeScene() }
        Headline {
            anchors.centerIn: parent
            width: parent.width
            text: scene.message
            font.pixelSize: Theme.size.big
            horizontalAlignment: Text.AlignHCenter
        }
    }
    GiftSample { visible: !!scene.about.checkbox; width: parent.width }
    CheckBox {
        id: box
        visible: !!scene.about.checkbox
        width: parent.width
        text: scene.about.checkbox ? Tr.text(scene.about.checkbox) : ""
    }
}
