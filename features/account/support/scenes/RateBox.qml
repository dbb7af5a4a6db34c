pragma ComponentBehavior: Bound

import QtQuick
import Casino.Notices
import Casino.Support
import Casino.Ui

/// Four or five stars lead to the store, fewer to a few words for us.
StagePopup {
    id: scene

    property int rating: 0
    readonly property bool asksWhy: rating > 0 && rating < 4

    title: Tr.text("feedback.title")
    text: Tr.text(asksWhy ? "feedback.ask_why" : rating > 0 ? "feedback.ask_store" : "feedback.ask_rate", {appname: Tr.appName()})
    stage: "stages/violet"
    hero: "support/face " + rating
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text(scene.asksWhy ? "feedback.send" : "feedback.rate_now")
        visible: scene.rating > 0 // before that there is only one thing to do
        implicitHeight: scene.rating > 0 ? Theme.measure.button : 0
        follows: SupportDesk.sending
        onClicked: {
            if (scene.asksWhy) {
                SupportDesk.sendFeedback(scene.rating, words.text);
            } else {
                StoreLinks.openReview();
                scene.closeScene();
            }
        }
    }

    Row {
        topPadding: scene.asksWhy ? 8 : scene.rating > 0 ? 44 : 96
        spacing: 2

        Connections { target: SupportDesk.sending; function onSucceeded() { scene.closeScene(); } }
        Repeater {
            model: 5

            TapPlate {
                id: star

                required property int index
                readonly property bool isFull: index < scene.rating

                width: 80
                height: 80
                onTapped: scene.rating = index + 1
                onIsFullChanged: if (isFull) hop.restart()

                Accessible.role: Accessible.Button
                Accessible.name: Tr.text("feedback.stars", {count: index + 1})
                Accessible.onPressAction: star.click()

                SkinableImage { id: shape; width: 80; height: 80; address: star.isFull ? "icons/star" : "support/empty star" }
                SequentialAnimation {
                    id: hop
                    PauseAnimation { duration: 50 * Math.max(0, star.index) }
                    NumberAnimation { target: shape; property: "y"; to: -20; duration: 130; easing.type: Easing.OutQuad }
                    NumberAnimation { target: shape; property: "y"; to: 0; duration: 380; easing.type: Easing.OutBounce }
                }
            }
        }
    }
    FormField {
        id: words
        visible: scene.asksWhy
        width: parent.width
        placeholder: Tr.text("feedback.text_input")
        onConfirmed: SupportDesk.sendFeedback(scene.rating, text)
    }
}
