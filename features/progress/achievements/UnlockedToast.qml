import QtQuick
import Casino.Achievements
import Casino.Ui

/// A stage is done. A tap leads to it in the hall.
Toast {
    id: toast

    property var achievementData
    readonly property achievement record: Achievements.achievementIn(achievementData)

    icon: AssetManager.doesAddressableExist(record.icon) ? record.icon : "achievements/images/icons/achievements/any"
    text: record.achievementSlug ? `${Tr.named(record.textKey + "_name", record.achievementSlug)}\n${Tr.text("achievements.new_stage")}`
        : ""
    action: Tr.text("achievements.show_more")
    implicitWidth: 500
    onClicked: Achievements.showOverlay(achievementData)

    Badge { x: 46; y: toast.height - height - 8; kind: Badge.Best; text: toast.record.stagesAchieved || "" }
}
