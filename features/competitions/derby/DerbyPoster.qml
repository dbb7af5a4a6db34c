import Casino.Derby
import Casino.Racing
import Casino.Ui

RaceTile {
    race: Derby
    title: Tr.text("derby.title")
    picture: "derby/hero"
    line: Tr.text("derby.line")
}
