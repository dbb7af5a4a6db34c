import QtQml
import Casino.FortunasChest
import Casino.Ui

/// What a task asks for: its first line, and what stands below it.
QtObject {
    required property chestTask task
    readonly property string whole: Tr.text(task.textKey, task.wordKey ? Object.assign({}, task.replacements, {specialWinType: Tr.text(task.wordKey)}) : task.replacements)
    readonly property string what: whole.split("\n")[0].trim()
    readonly property string where: whole.split("\n").slice(1).join(" ").trim()
}
