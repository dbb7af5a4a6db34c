pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Profile
import Casino.Ui

/// The keys that the player didn't win, for jokers.
StagePopup {
    id: scene

    readonly property clubChallengeView view: ClubChallenges.view

    title: Tr.text("clubs.buy_keys")
    text: Tr.text(
        view.missingKeys > 1 ? "clubs.popup_challenge_question_open_missing_keys" : "clubs.popup_challenge_question_open_missing_key",
        {amount: view.missingKeys}
    )
    stage: "clubs/steel stage"
    hero: view.safePicture
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        costs: true
        text: Tr.text("clubs.unlock")
        follows: ClubChallenges.buying
        onClicked: ClubChallenges.buyKeys()
    }

    Card {
        id: offer
        width: parent.width
        height: Math.min(210, scene.room - parent.y)

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 10
            spacing: 12

            Repeater {
                model: scene.view.missingKeys

                KeyField { state: "key"; width: Math.min(70, offer.height - 118); height: width }
            }
        }
        JokerPlate {
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - 102
            width: 170
            height: 50
            text: scene.view.keyPrice
        }
        Label {
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - 40
            text: Tr.text("confirmation.balance", {amount: UserData.jokersText})
            color: Ink.soft
        }
    }
    Connections {
        target: ClubChallenges.buying

        function onSucceeded() {
            scene.closeScene();
        }
        // It may have counted all the same: the vault tells.
        function onFailed() {
            scene.closeScene();
        }
    }
}
