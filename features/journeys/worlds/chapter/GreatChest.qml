import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The chest at a chapter's end, in chains: iron, silver, gold.
SkinableSkeletonGraphic {
    id: chest

    property chestView shown
    property bool mute: false
    readonly property string stance: "chest-" + (shown.type + 1) + "-idle-" + shown.state

    /// "start" hops, "unlock" throws off the chains, "unlock-full" opens.
    function play(animation: string) {
        if (animation === "start" && !mute)
            Sounds.playOneShot("journeyworlds/sounds/jumpingchest", AudioChannels.SFX, 0.5, 1, JourneyWorlds.name);
        setAnimation(0, animation === "start" ? "chest_jump" : "chest-" + (shown.type + 1) + "-" + animation, false);
    }

    address: "journeyworlds/chapter/great-chest-" + (shown.type + 1) + "-" + shown.state
    startingAnimation: stance
    onStanceChanged: setAnimation(0, stance, true)
    onCompleted: (track, name) => { if (name !== stance) setAnimation(0, stance, true); }
}
