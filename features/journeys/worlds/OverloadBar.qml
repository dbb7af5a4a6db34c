import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The chest that fills with all that is won beyond the journey. It trembles while it charges, and glows when it is full.
TapPlate {
    id: bar

    readonly property real charge: JourneyWorlds.overchargeChest.progress
    readonly property bool full: charge >= 1

    look: "well"
    objectName: "chest"
    implicitWidth: 136
    implicitHeight: 46
    onTapped: JourneyScenes.openOverchargeChest()
    onChargeChanged: if (!full) chest.setAnimation(0, "charging", false)

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("journey-worlds.overcharge") + " " + filled.progressInPercent + "%"
    Accessible.onPressAction: bar.click()

    Glow { visible: bar.full; anchors.centerIn: chest; width: 110; height: 110; color: Theme.color.glowValue }
    ProgressBar {
        id: filled
        x: 44
        width: 70
        height: 20
        anchors.verticalCenter: parent.verticalCenter
        progress: bar.charge
        Accessible.ignored: true
    }
    SkinableSkeletonGraphic {
        id: chest
        address: "common/chest"
        x: -16
        y: -8
        width: 58
        height: 58
        onCompleted: (track, name) => { if (name === "charging") resetToSetupPose(); }
    }
    SkinableImage { address: "icons/bolt"; x: bar.width - 30; y: 8; width: 30; height: 30 }
}
