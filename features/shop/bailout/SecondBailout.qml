import Casino.Bailout
import Casino.Ui

BailoutBaseScene {
    title: Tr.text("bailout.title_2")
    text: Tr.text("bailout.text_2")
    onFountainEnded: closeScene()
}
