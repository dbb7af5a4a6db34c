pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Ui

/// The keys that the player didn't win, for jokers.
StagePopup {
    id: scene

    readonly property clubChallengeView view: ClubChallenges.view

    title: Tr.text("clubs.buy_keys")
    text: Tr.text(view.missingKeys > 1 ? "clubs.popup_challenge_question_open_missing_keys" : "clubs.popup_challenge_question_open_missing_key", {amount: view.missingKeys})
    stage: "clubs/steel stage"
    hero: view.safePicture
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        icon: "icons/joker"
        text: scene.view.keyPrice + " " + Tr.text("clubs.unlock")
        follows: ClubChallenges.buying
        onClicked: ClubChallenges.buyKeys()
    }

    Row {
        spacing: 12

        Repeater {
            model: scene.view.missingKeys

            KeyField { state: "key" }
        }
    }
    Label { width: parent.width; text: Tr.text("confirmation.balance", {amount: UserData.jokersText + " " + Tr.text("div.jokers")}); color: Ink.soft }
    Connections {
        target: ClubChallenges.buying

        function onSucceeded() {
            scene.closeScene();
        }
    }
}
