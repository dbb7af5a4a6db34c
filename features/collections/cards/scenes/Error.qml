import Casino.Cards
import Casino.Ui

/// Something isn't possible yet, and why.
StagePopup {
    id: scene

    readonly property string kind: String(parameter.errorType ?? "").toLowerCase()

    title: parameter.title ?? ""
    text: parameter.message ?? ""
    stage: kind === "error" ? "stages/rose" : "stages/violet"
    hero: kind === "" ? "" : "symbols/error/icon_" + (kind === "spin" || kind === "locked" ? kind : "error")
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.got_it"); onClicked: scene.closeScene() }
}
