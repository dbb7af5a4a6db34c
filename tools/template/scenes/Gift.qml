import QtQuick
import Casino.NewFeature
import Casino.Ui

StagePopup {
    id: scene

    title: Tr.text("newfeature.title")
    text: Tr.text("newfeature.text")
    hero: "icons/gift"
    rewards: NewFeature.state.rewards
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text(NewFeature.state.collected ? "newfeature.collected" : "newfeature.collect")
        disabled: NewFeature.state.collected
        follows: NewFeature.collecting
        onClicked: NewFeature.collect()
    }

    Connections {
        target: NewFeature.collecting
        function onSucceeded() { scene.closeScene(); }
    }
}
