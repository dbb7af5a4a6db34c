pragma ComponentBehavior: Bound

import QtQuick
import Casino.Suitcases
import Casino.Ui

/// The back room. A move is asked for, then played, and only then the new state is shown; what the backend tells
/// meanwhile waits for that.
FeatureScene {
    id: scene

    property richSpoilsData game: RichSpoils.data
    /// From the tap on a suitcase until it has been shown what came of it.
    property bool playing: false
    /// On its way out it stays as it is: the answer to a claim is for the next visit.
    property bool leaving: false
    property bool muted: false
    property string music

    function show() {
        if (playing || leaving || !entered)
            return;
        shelves.taken = null;
        game = RichSpoils.data;
        board.prizes = game.prizes;
        if (game.view)
            pages.activateViewByName(game.view);
        else
            pages.deactivateAllActiveViews();
        const wanted = game.view === "collect" ? "case_select_music" : game.view === "offer" ? "deal_music" : "";
        if (music === wanted)
            return;
        if (music)
            jukebox.stopTrack(music);
        if (wanted)
            jukebox.playTrack(wanted);
        music = wanted;
    }
    function choose(suitcase: Suitcase) {
        if (playing || RichSpoils.moving.busy)
            return;
        playing = true;
        shelves.asked = suitcase;
        if (game.locked < 0)
            RichSpoils.setLocked(suitcase.number);
        else
            RichSpoils.setPicked(suitcase.number);
    }
    function endMove() {
        playing = false;
        shelves.asked = null;
        show();
    }

    title: Tr.text("richspoils.title")
    backdrop: "richspoils/room"
    onEnteredChanged: show()
    onClosing: leaving = true
    header: IconButton {
        anchors { right: parent.right; top: parent.top; topMargin: 12 }
        icon: scene.muted ? "richspoils/sound off" : "icons/volume"
        name: Tr.text(scene.muted ? "richspoils.sound_on" : "richspoils.sound_off")
        onClicked: scene.muted = !scene.muted
    }

    Connections {
        target: RichSpoils

        function onUpdated() { scene.show(); }
    }
    Connections {
        target: RichSpoils.moving

        function onSucceeded() {
            if (!shelves.asked)
                return;
            shelves.taken = shelves.asked;
            shelves.asked = null;
            const prize = RichSpoils.data.prizeIn(shelves.taken.number);
            if (scene.game.locked < 0)
                shelves.keep(shelves.taken);
            else if (prize)
                opening.open(shelves.taken, prize);
            else
                scene.endMove();
        }
        // Whatever else has become of it, the suitcase can be tapped again.
        function onChanged() {
            if (!RichSpoils.moving.busy)
                afterwards.restart();
        }
    }
    Timer { id: afterwards; interval: 0; onTriggered: if (shelves.asked) scene.endMove() }
    Jukebox {
        id: jukebox
        associatedFeature: RichSpoils.name
        mute: scene.muted

        Track { name: "case_select_music"; address: "richspoils/sounds/case_select_music"; channel: AudioChannels.Music; loop: true }
        Track { name: "deal_music"; address: "richspoils/sounds/deal_music"; channel: AudioChannels.Music; loop: true }
        Track { name: "deal_button_wush"; address: "richspoils/sounds/deal_button_wush" }
        Track { name: "deal_coin_kling"; address: "richspoils/sounds/deal_coin_kling" }
        Track { name: "deal_coin_upup"; address: "richspoils/sounds/deal_coin_upup" }
        Track { name: "deal_decide_hmm"; address: "richspoils/sounds/deal_decide_hmm" }
        Track { name: "deal_accept_laugh1"; address: "richspoils/sounds/deal_accept_laugh1" }
        Track { name: "deal_accept_laugh2"; address: "richspoils/sounds/deal_accept_laugh2" }
        Track { name: "deal_car"; address: "richspoils/sounds/deal_car" }
        Track { name: "list_marker"; address: "richspoils/sounds/list_marker" }
        Track { name: "case_open"; address: "richspoils/sounds/case_open" }
        Track { name: "case_close"; address: "richspoils/sounds/case_close" }
        Track { name: "case_drop1"; address: "richspoils/sounds/case_drop1" }
        Track { name: "case_drop2"; address: "richspoils/sounds/case_drop2" }
        Track { name: "case_drop3"; address: "richspoils/sounds/case_drop3" }
    }

    world: [
        SkinableImage {
            x: 618 - width / 2
            address: "richspoils/lamp"
            transformOrigin: Item.Top

            SequentialAnimation on rotation {
                running: scene.entered && pages.activeView === shelves && attention.paid
                loops: Animation.Infinite
                NumberAnimation { to: 3; duration: 1800; easing.type: Easing.InOutSine }
                NumberAnimation { to: -3; duration: 1800; easing.type: Easing.InOutSine }
            }
        },
        Panel {
            x: 618 - width / 2
            y: 360 - height / 2
            width: 560
            height: nothing.height + 2 * Theme.space.edge
            visible: scene.entered && !scene.game.view

            EmptyState {
                id: nothing
                anchors.centerIn: parent
                width: parent.width - 2 * Theme.space.edge
                icon: "richspoils/tile"
                title: Tr.text("richspoils.not_yet")
                text: Tr.text("richspoils.line")
                action: Tr.text("richspoils.play_now")
                onClicked: RichSpoils.playLastGame()
            }
        },
        SwitchViews {
            id: pages
            width: 1280
            height: 720

            SuitcaseShelves {
                id: shelves
                game: scene.game
                busy: scene.playing
                onChosen: suitcase => scene.choose(suitcase)
                onKept: scene.endMove()
                onSounded: name => jukebox.playAsOneShot(name)
            }
            BankerOffer { game: scene.game; onSounded: name => jukebox.playAsOneShot(name) }
            WinClaim { game: scene.game; onClaimed: scene.finishVisit(); onSounded: name => jukebox.playAsOneShot(name) }
        },
        // Whoever weighs an offer sees what is still to be had.
        PrizeBoard { id: board; x: 1004; y: 92; visible: scene.game.view === "collect" || scene.game.view === "offer" },
        SuitcaseOpening {
            id: opening

            property bool marked: false

            onOpened: {
                board.prizes = RichSpoils.data.prizes;
                marked = !marked;
                if (marked)
                    jukebox.playAsOneShot("list_marker");
            }
            onFinished: scene.endMove()
            onSounded: name => jukebox.playAsOneShot(name)
        },
        Attention { id: attention }
    ]
}
