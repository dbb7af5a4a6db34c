import QtQuick
import Casino.Clubs
import Casino.Ui

/// Copies an invitation that the player can send to friends.
StagePopup {
    id: scene

    property bool isCopied: false

    title: Tr.text("clubs.invite")
    text: Tr.text(isCopied ? "clubs.invite_paste" : "clubs.invite_text", {clubName: Clubs.club.name})
    stage: "clubs/stage"
    perks: [
        {picture: "clubs/icons/chat", text: Tr.text("clubs.chat")},
        {picture: "clubs/icons/challenge", text: Tr.text("clubs.challenge")},
        {picture: "clubs/icons/jackpot", text: Tr.text("clubs.jackpot")}
    ]
    actors: ClubCard { x: 14; y: 30; width: 280; height: 402; club: Clubs.club }
    buttons: DefaultButton {
        kind: scene.isCopied ? DefaultButton.Done : DefaultButton.Primary
        text: Tr.text(scene.isCopied ? "clubs.invite_copied" : "clubs.invite_copy")
        onClicked: {
            ClubMembership.copyInvitation();
            scene.isCopied = true;
            going.restart();
        }
    }

    Timer { id: going; interval: 3200; onTriggered: scene.closeScene() }
}
