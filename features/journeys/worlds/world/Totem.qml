import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The stone head over the key factory. It shines when its keys are full.
TapPlate {
    id: totem

    /// Where the factory leads back to.
    property bool openChapterSceneOnBack: false
    readonly property plusKeyFactory factory: JourneyWorlds.plusKeyFactory
    readonly property string mood: (JourneyWorlds.plusPassActive ? "plus" : "default") + "-totem_" + (factory.full ? "full" : "idle")

    width: 96
    height: 118
    onTapped: JourneyScenes.openKeyFactory(openChapterSceneOnBack)
    onMoodChanged: head.setAnimation(0, mood, true)

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("journey-worlds.totem", {keys: factory.storage})
    Accessible.onPressAction: totem.click()

    Rays { visible: totem.factory.full; anchors.centerIn: head; width: 240; height: 240; opacity: 0.8 }
    Glow { visible: totem.factory.full; anchors.centerIn: head; width: 180; height: 170; color: Theme.color.glowValue }
    SkinableSkeletonGraphic {
        id: head
        address: JourneyWorlds.plusPassActive ? "journeyworlds/totem plus" : "journeyworlds/totem"
        startingAnimation: totem.mood
        x: 6
        width: 84
        height: 84
    }
    Plate {
        look: "pill"
        width: 92
        height: 28
        x: 2
        y: 84

        SkinableImage { address: "journeyworlds/key-factory/icon-key"; x: 8; y: 3; width: 22; height: 22 }
        Caption { x: 32; width: 54; height: 28; text: totem.factory.storage; size: 17; color: Ink.value }
    }
}
