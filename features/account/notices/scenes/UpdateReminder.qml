import QtQuick
import Casino.Notices
import Casino.Ui

/// There is a newer app. Where this one is no longer served, the popup stays.
StagePopup {
    id: scene

    readonly property bool hasReward: Number(parameter.reward) > 0

    function takeFirstButton() { } // the only way on leads out of the app

    closable: parameter.closeable === true
    kept: !closable
    title: Tr.text(closable ? "update.title" : "update.needed")
    text: Tr.text(hasReward ? "update.with_reward" : "update.desc")
    stage: "update-reminder/stage"
    perks: [
        ...(
            hasReward
                ? [
                    {
                        picture: "icons/chips",
                        amount: Format.toChipString(Number(parameter.reward)),
                        text: Tr.text("div.chips", {count: parameter.reward})
                    }
                ]
                : []
        ),
        {picture: "icons/shining star", text: Tr.text("update.new")},
        {picture: "icons/bolt", text: Tr.text("update.faster")}
    ]
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("update.now"); onClicked: StoreLinks.openUpdate() }
    actors: SkinableImage {
        x: 24
        width: 260
        height: 260
        address: "update-reminder/rocket"

        SequentialAnimation on y {
            loops: Animation.Infinite
            NumberAnimation { from: 80; to: 62; duration: 900; easing.type: Easing.InOutSine }
            NumberAnimation { to: 80; duration: 900; easing.type: Easing.InOutSine }
        }
    }
}
