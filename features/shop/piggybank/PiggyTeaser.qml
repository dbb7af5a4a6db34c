import Casino.PiggyBank
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Rose
    title: Tr.text("piggybank.title")
    line: Tr.text("piggybank.teaser")
    picture: "piggybank/teaser " + PiggyBank.themeAt(teaser.view)
    progress: PiggyBank.featureTeaserProgress / 100
    progressLabel: PiggyBank.featureTeaserStage + "/4"
    onClicked: if (!locked) PiggyBank.openMainScene()
}
