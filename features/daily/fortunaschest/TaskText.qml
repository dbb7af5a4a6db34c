import QtQml
import Casino.FortunasChest
import Casino.Ui

/// What a task asks for: its first line, and what stands below it. A symbol with a picture stands beside the first.
QtObject {
    required property chestTask task
    readonly property var words: task.wordKey ? Object.assign({}, task.replacements, {specialWinType: Tr.text(task.wordKey)})
        : task.replacements
    readonly property string whole: Tr.text(task.textKey, words)
    readonly property string what: whole.split("\n")[0].trim()
    readonly property string where: whole.split("\n").slice(1).join(" ").trim()
    /// For who doesn't see the picture.
    readonly property string spoken: (
        task.symbol ? Tr.text(task.textKey, Object.assign({}, words, {symbolType: task.symbolName})) : whole
    ).replace("\n", " ")
}
