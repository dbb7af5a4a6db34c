import QtQuick
import Casino.HallOfFame
import Casino.Ui

/// The player was among the best. The prize is booked when this closes, in whatever way.
StagePopup {
    id: scene

    readonly property string place: HallOfFame.ordinal(parameter.place ?? 1)

    needs: ["place", "type"]
    title: Tr.text("halloffame.collect_title")
    text: Tr.text("halloffame.collect_text", {position: place})
    stage: "halloffame/stage"
    hero: "halloffame/cup"
    ribbon: Tr.text("halloffame.place", {position: place})
    rewards: parameter.rewards ? RewardHelper.of(parameter.rewards) : []
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.ok"); onClicked: scene.closeScene() }
    onClosing: HallOfFame.collect(parameter.type, rewards)

    // In which ranking.
    Item {
        width: parent.width
        height: 48

        SkinableImage { id: medal; width: 48; height: 48; address: "halloffame/about/" + scene.parameter.type }
        Label {
            x: medal.width + Theme.space.tile
            width: parent.width - x
            anchors.verticalCenter: parent.verticalCenter
            text: Tr.text("halloffame.about_" + scene.parameter.type)
            color: Ink.soft
        }
    }
    SkinableAudioInjector { id: fanfare; address: "halloffame/fanfare" }
    Component.onCompleted: fanfare.play()
}
