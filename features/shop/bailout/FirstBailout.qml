import Casino.Bailout
import Casino.Ui

BailoutBaseScene {
    title: Tr.text("bailout.title_1")
    text: Tr.text("bailout.text_1")
    onFountainEnded: closeScene()
}
