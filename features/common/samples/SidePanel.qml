import QtQuick
import Casino.Ui

/// Each of the two panels leads to the other.
GameTeaserPanel {
    id: panel

    readonly property var given: teaser.parameters
    readonly property string kind: given.kind
    readonly property string other: kind === "race" ? "dig" : "race"

    width: kind === "race" ? 272 : 400
    packaged: given.slow ? ["stickers/1f996"] : []

    Headline { width: parent.width - panel.buttonsWidth; text: Tr.text("samples." + panel.kind) }
    SkinableImage { anchors.centerIn: parent; address: "samples/" + panel.kind; width: 200; height: 200 }
    DefaultButton {
        anchors.bottom: parent.bottom
        width: parent.width
        text: Tr.text("samples.to_" + panel.other)
        onClicked: TeaserActions.run("start_last_game_with_event", ["sample-" + panel.other])
    }
}
