import Casino.NewFeature
import Casino.Ui

TeaserTile {
    title: Tr.text("newfeature.title")
    line: Tr.text(NewFeature.state.collected ? "newfeature.collected" : "newfeature.text")
    brief: Tr.text("newfeature.collect")
    claimable: !NewFeature.state.collected
    picture: "icons/gift"
    onClicked: NewFeature.openMainScene()
}
