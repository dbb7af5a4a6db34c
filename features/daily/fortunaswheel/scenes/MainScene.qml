import QtQuick
import Casino.DailyCommon
import Casino.FortunasWheel
import Casino.Ui

/// The player's tokens and tickets, and the chosen one on its altar.
FeatureScene {
    id: scene

    readonly property bool prizeWaits: entered && FortunasWheel.hasOpenReward
    readonly property var colors: AssetManager.palette("fortunaswheel")

    title: Tr.text("fortunas-wheel.title")
    backdrop: "fortunaswheel/shrine"
    onPrizeWaitsChanged: if (prizeWaits) FortunasWheel.openRewardScene()
    header: GiftWallet { id: wallet; anchors.centerIn: parent }
    tools: [
        FortunaSoundButton { },
        HelpButton { address: "fortunaswheel/scenes/helpscene" }
    ]
    world: [
        Zodiac { x: 560; y: 46; scale: 0.58 },
        Zodiac { x: 826; y: 72; scale: 0.6 },
        Zodiac { x: 994; y: 56; scale: 0.52 },
        Glow { x: 700; y: -10; width: 520; height: 520; color: scene.colors[FortunasWheel.selected.rarityName] },
        SkinableImage {
            id: preview
            x: 810
            width: 300
            height: 300
            address: FortunasWheel.selected.picture
            onAddressChanged: arrive.restart()

            SequentialAnimation on y {
                loops: Animation.Infinite
                NumberAnimation { from: 96; to: 84; duration: 1800; easing.type: Easing.InOutSine }
                NumberAnimation { to: 96; duration: 1800; easing.type: Easing.InOutSine }
            }
            NumberAnimation {
                id: arrive
                target: preview
                property: "scale"
                from: 0.7
                to: 1
                duration: Theme.motion.popupIn
                easing.type: Easing.OutBack
            }
            Shine { anchors.fill: parent; running: true; rest: 2500 }
        },
        SkinableImage {
            x: 24
            y: 92
            visible: !FortunasWheel.empty
            address: "fortunaswheel/shelf"

            Headline { x: 22; y: 16; text: Tr.text("fortunas-wheel.tokens"); color: scene.colors.light }
            CreditGrid { id: tokens; x: 20; y: 58; width: 580; credits: FortunasWheel.tokens }
            Headline { x: 22; y: 424; text: Tr.text("fortunas-wheel.tickets"); color: scene.colors.light }
            CreditGrid {
                id: tickets
                x: 20
                y: 468
                width: 580
                columns: Math.max(5, count)
                cellHeight: 116
                credits: FortunasWheel.tickets
            }
        },
        CreditCard { id: card; x: 664; y: 452; visible: !FortunasWheel.empty },
        Panel {
            x: 24
            y: 92
            width: 620
            height: 604
            visible: FortunasWheel.empty

            EmptyState {
                anchors.centerIn: parent
                icon: FortunasWheel.selected.picture
                title: Tr.text("fortunas-wheel.empty_title")
                text: Tr.text("fortunas-wheel.empty_text")
                action: Tr.text("div.got_it")
                onClicked: scene.finishVisit()
            }
        },
        ParticleFlight {
            id: flyer
            anchors.fill: parent
            spawnCount: 1
            size: 100
            shortest: 700
            longest: 700
            scales: [0.9, 2.6, 1]
            turns: [0, 360]
            easing.type: Easing.InOutQuad
        }
    ]
    soundFeature: FortunasWheel.name
    clickSoundAddress: "fortunaswheel/sounds/ws-ui-buttonclick"
    Component.onCompleted: {
        FortunasWheel.select(FortunasWheel.selected.key);
        FortunasWheel.blockOffersForAWhile();
        jukebox.fadeIn("Loop");
    }

    Jukebox {
        id: jukebox
        associatedFeature: FortunasWheel.name

        Track { name: "Loop"; address: "fortunaswheel/sounds/temple"; channel: AudioChannels.Music; loop: true }
        Track { name: "Gift"; address: "daily/gift" }
    }
    Connections {
        target: FortunasWheel

        function onFreeCreditClaimed(credit: fortunaCredit) {
            const place = tokens.itemOf(credit.key) ?? tickets.itemOf(credit.key) ?? preview;
            const from = card.freePicture.mapToItem(flyer, 46, 46);
            const to = place.mapToItem(flyer, place.width / 2, place.height * 0.4);
            flyer.pictures = [credit.picture];
            flyer.points = [from, Qt.point((from.x + to.x) / 2, 40), to];
            flyer.play();
            jukebox.playTrack("Gift");
        }
    }
    Connections {
        target: FortunasWheel.collecting

        function onSucceeded() { wallet.show(); }
    }
}
