pragma ComponentBehavior: Bound

import QtQuick
import Casino.Boosters
import Casino.FishNChips
import Casino.Play
import Casino.Ui

/// A little sea beside the game.
GameTeaserPanel {
    id: panel

    readonly property FishingSea sea: FishNChips.sea
    readonly property boosterData booster: Boosters.shown.activeBooster("fish-n-chips-booster")

    function act(kind: int) {
        if (kind === FishingButton.Cast) {
            sounds.play("Splash");
            FishNChips.runGame();
        } else if (kind === FishingButton.ReelIn) {
            FishNChips.reelIn();
        } else if (kind === FishingButton.Collect) {
            FishNChips.showCatch();
        } else {
            FishNChips.retry();
        }
    }

    width: 400
    help: "fishnchips/scenes/helpscene"
    Component.onCompleted: FishNChips.enter()

    FishingSounds { id: sounds }
    Connections {
        target: panel.sea
        function onBitten(quietly) {
            if (!quietly) {
                sounds.play("FishBite");
                sounds.play("FishHooked");
            }
            badge.add(1);
        }
        function onEaten() {
            badge.add(-1);
        }
        function onSharkChanged() {
            if (panel.sea.biting)
                sounds.eat();
            else if (panel.sea.attacked)
                sounds.play("SuspenseShort");
        }
        function onSurfaced() {
            if (panel.sea.caught > 0)
                sounds.play("Seagulls");
        }
        function onReeledIn() {
            sounds.play("ReelInFinished");
        }
    }
    Connections {
        target: FishNChips
        function onCast() {
            sounds.play("CastRod");
        }
        function onBegun() {
            sounds.play(panel.sea.depth > 50 ? "UnderWater" : "Waves");
        }
    }
    Item {
        id: world
        x: -Theme.space.inner
        y: x
        width: panel.width
        height: panel.height

        FishingWater {
            anchors.fill: parent
            lively: panel.visible && PlayScene.uncovered
            resting: FishNChips.netRaised
            netShift: net.visible ? net.x - net.upX : 0
        }
        DepthScale { scrolled: panel.sea.scrolled }
        FishingNet {
            id: net
            raised: FishNChips.netRaised
            onSwungIn: { sounds.play("NetSwooshAlternate"); sounds.play("FishInNet"); }
            onSwingsOut: sounds.play("NetSwooshOut")
        }
        BiteBadge { id: badge; x: panel.sea.hookX + 16; y: panel.sea.hookY - 82 }
        Plate {
            id: hint

            /// No more fish can bite, but the shark still can.
            readonly property bool full: FishNChips.button === FishingButton.ReelIn && FishNChips.fishLimit > 0
                && panel.sea.caught >= FishNChips.fishLimit
            readonly property bool wanted: panel.sea.idle || full

            look: "toast"
            x: 60
            y: 226
            width: 280
            height: words.height + 24
            visible: opacity > 0
            Component.onCompleted: opacity = wanted ? 1 : 0
            onWantedChanged: {
                fadeIn.stop();
                opacity = 0;
                if (wanted)
                    fadeIn.start();
            }

            Label {
                id: words
                x: 14
                y: 12
                width: parent.width - 28
                text: Tr.text(
                    "fishnchips.idle_"
                        + (
                            FishNChips.button === FishingButton.Cast ? "cast"
                                : FishNChips.button === FishingButton.Collect ? "collect"
                                : hint.full ? "full"
                                : "spin"
                        )
                )
                horizontalAlignment: Text.AlignHCenter
            }
            NumberAnimation { id: fadeIn; target: hint; property: "opacity"; to: 1; duration: 500 }
        }
        TapPlate {
            id: booster
            visible: Boosters.active
            look: "icon"
            x: 12
            y: world.height - 64
            width: 128
            height: 52
            onTapped: Boosters.openInventoryScene("fish-n-chips-booster")

            readonly property bool runs: panel.booster.spinCount > 0

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text("fishnchips.booster") + ", " + state.text
            Accessible.onPressAction: booster.click()

            SkinableImage { x: 7; y: 7; width: 38; height: 38; address: "fishnchips/rocket" }
            Caption {
                x: 48
                y: 5
                width: 74
                height: 20
                text: Tr.text("fishnchips.booster")
                family: Theme.font.text
                size: Theme.size.least
                color: Ink.soft
            }
            Caption {
                id: state
                x: 48
                y: 24
                width: 74
                height: 22
                text: booster.runs
                    ? Tr.text(
                        panel.booster.spinCount === 1 ? "fishnchips.booster_spin" : "fishnchips.booster_spins",
                        {spins: panel.booster.spinCount}
                    )
                    : Tr.text(Boosters.inventory.spinsOf("fish-n-chips-booster") > 0 ? "fishnchips.booster_use" : "fishnchips.booster_buy")
                size: Theme.size.text
                color: booster.runs ? Ink.done : Ink.value
            }
        }
        BusyRing {
            visible: FishNChips.fishing.busy && round.kind === FishingButton.None
            x: 178
            y: world.height - 90
            width: 48
            height: 48
        }
        FishingRoundButton {
            id: round
            x: 154
            y: world.height - 114
            wanted: FishNChips.netRaised ? FishingButton.None : FishNChips.button
            onClicked: kind => panel.act(kind)
        }
        TapPlate {
            id: rod
            look: "icon"
            x: 278
            y: 64
            width: 110
            height: 46
            visible: FishNChips.rodLevel > 0 || FishNChips.rods.length > 0 // rods may be numbered from 0
            onTapped: FishNChips.showRodScene()

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text("fishnchips.rods") + ", " + level.text
            Accessible.onPressAction: rod.click()

            SkinableImage {
                x: 4
                y: 3
                width: 40
                height: 40
                address: FishNChips.rodPicture("fishnchips/images/rod-lvl-", FishNChips.rodLevel)
            }
            Caption {
                id: level
                x: 44
                width: 60
                height: 46
                text: Tr.text("fishnchips.lvl_amount", {amount: FishNChips.rodLevel})
                size: Theme.size.tile
                color: Ink.main
            }
        }
        FishCounter { x: 12; y: 64 }
    }
    Lettering {
        x: 16 - Theme.space.inner
        y: 14 - Theme.space.inner
        width: Math.min(implicitWidth, 206)
        look: "gold"
        size: 36
        text: Theme.buttonText(Tr.text("fishnchips.title"))
    }
    IconButton {
        x: 232 - Theme.space.inner
        y: 12 - Theme.space.inner
        width: Theme.measure.small
        height: width
        touch: width
        icon: FishNChips.audio.muted ? "fishnchips/sound off" : "fishnchips/sound on"
        name: Tr.text(FishNChips.audio.muted ? "fishnchips.sound_on" : "fishnchips.sound_off")
        onClicked: FishNChips.audio.muted = !FishNChips.audio.muted
    }
}
