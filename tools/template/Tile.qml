import Casino.NewFeature
import Casino.Ui

TeaserTile {
    title: Tr.text("newfeature.title")
    line: Tr.text("newfeature.text")
    brief: Tr.text(NewFeature.state.collected ? "newfeature.collected" : "newfeature.collect")
    claimable: !NewFeature.state.collected
    picture: "icons/gift"
    onClicked: NewFeature.openMainScene()
}
