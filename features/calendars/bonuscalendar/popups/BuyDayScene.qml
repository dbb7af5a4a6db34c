import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// Opens a door for the season's currency, and then shows what stood behind it.
StagePopup {
    id: scene

    readonly property int day: parameter.day ?? 0
    property bonusDoor door: DailyBonusCalendar.door(day)
    /// The door is open: its reward waits here.
    property bool won: parameter.showRewardInstantly ?? false
    property bool collected: false
    /// In a season of rooms the reward shows only when its room has been entered.
    readonly property bool entersRoom: DailyBonusCalendar.theme.rooms
        && ScenesManager.isSceneOpen("dailybonuscalendaregypt/scenes/mainscene")

    function collect() {
        if (collected)
            return;
        collected = true;
        DailyBonusCalendar.collectDay(day);
        RewardFlights.send(RewardHelper.of(DailyBonusCalendar.door(day).reward), gift);
    }

    needs: ["day"]
    title: Tr.text("dbc_default.door", {number: door.number})
    text: won ? Tr.text("dbc_default.behind_it") : Tr.text(BonusLook.textKey("open_it"))
    stage: `dailybonuscalendar${DailyBonusCalendar.theme.name}/stage`
    light: won ? 0.8 : 0.4
    actors: [
        Rays { visible: scene.won; x: -120; y: -60; width: 540; height: 540 },
        StreetDoor {
            visible: !DailyBonusCalendar.theme.rooms
            x: (308 - width) / 2
            y: 452 - height
            scale: 0.58
            plain: true
            inFront: true
            door: scene.door
            closed: scene.won ? 0.2 : 0.7
        },
        SkinableImage {
            visible: DailyBonusCalendar.theme.rooms
            x: 34
            y: 160
            address: `dailybonuscalendaregypt/images/calendar/treasure-${scene.day % 2 + 1}_${scene.won ? "open" : "closed"}`
        }
    ]
    buttons: [
        DefaultButton {
            visible: !scene.won
            kind: DefaultButton.Primary
            costs: true
            icon: BonusLook.picture("images/currency/currency_icon")
            text: scene.door.price
            name: Tr.text("dbc_default.open") + " " + scene.door.price
            follows: DailyBonusCalendar.opening
            onClicked: {
                if (DailyBonusCalendar.canOpen(scene.day)) {
                    DailyBonusCalendar.buyDay(scene.day);
                } else {
                    scene.closeScene();
                    DailyBonusCalendar.showCurrencyBailout();
                }
            }
        },
        DefaultButton {
            visible: scene.won
            kind: DefaultButton.Primary
            text: Tr.text("dbc_default.collect")
            onClicked: {
                scene.collect();
                scene.closeScene();
            }
        }
    ]
    Component.onCompleted: {
        DailyBonusCalendar.heldDay = day;
        if (!won) // the room has played its own sound
            BonusSounds.play("dayClick");
    }
    // What is bought is kept, however the player leaves.
    onClosing: {
        if (won)
            collect();
        if (won || !entersRoom || !DailyBonusCalendar.door(day).bought)
            DailyBonusCalendar.heldDay = -1;
    }

    Connections {
        target: DailyBonusCalendar
        function onDayPurchased(day) {
            if (day !== scene.day)
                return;
            if (scene.entersRoom) {
                scene.closeScene();
            } else {
                scene.door = DailyBonusCalendar.door(day);
                scene.won = true;
                BonusSounds.play("showReward");
            }
        }
    }
    Row {
        spacing: Theme.space.card

        RewardTile {
            width: 190
            height: 178
            visible: !scene.won
            picture: "icons/gift"
            text: "?"

            Badge { x: 10; y: -8; kind: Badge.Best; text: scene.door.badge }
        }
        RewardTile {
            id: gift
            visible: scene.won
            width: 190
            height: 178
            reward: RewardHelper.of(scene.door.reward)[0]

            ScaleAnimator { target: gift; running: gift.visible; from: 0.3; to: 1; duration: 500; easing.type: Easing.OutBack }
        }
        PlusGift {
            door: scene.door
            opacity: DailyBonusCalendar.plusBought ? 1 : 0.88

            IconButton {
                visible: DailyBonusCalendar.plusOffered
                x: parent.width - width
                y: -18 // above the first of several lines
                icon: "icons/lock"
                name: Tr.text("dbc_default.unlock_plus")
                onClicked: DailyBonusCalendar.showPlusLayer()
            }
        }
    }
}
