pragma ComponentBehavior: Bound

import QtQuick
import Casino.Racing
import Casino.SpinCup
import Casino.TrophyShop
import Casino.Ui

/// The cup beside the game: taking part, the live ranking, and the trophies.
RacePanel {
    id: panel

    view: SpinCup.view
    online: SpinCup.online
    title: Tr.text("spincup.title")
    letters: "moon"
    help: SpinCup.world + "/scenes/help"
    backdrop: SpinCup.world + "/arena"

    component Trophies: Column {
        width: parent?.width ?? 0
        spacing: Theme.space.tile

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.space.line

            Accessible.role: Accessible.StaticText
            Accessible.name: Tr.text("spincup.balance", {amount: TrophyShop.walletText})

            SkinableImage { width: 40; height: 40; address: "icons/trophy" }
            Amount { height: 40; text: TrophyShop.walletText; verticalAlignment: Text.AlignVCenter }
        }
        DefaultButton {
            visible: TrophyShop.active
            width: parent.width
            text: Tr.text("spincup.shop")
            onClicked: TrophyShop.openMainScene([])
        }
    }

    Component.onCompleted: {
        SpinCup.enter();
        TrophyShop.requestWallet();
    }
    Component.onDestruction: SpinCup?.leave()

    TimeLeft {
        visible: panel.view === SpinCup.Ranking && clock.running
        x: 12
        y: 172
        size: Theme.size.tile
        urgent: clock.left < 20
        text: clock.text
    }
    Countdown { id: clock; until: SpinCup.roundEnd }
    CupBooster { x: 296; y: 102 }
    CupRanking { visible: panel.view === SpinCup.Ranking; x: 0; y: 224; width: 400; height: 396 }

    RacePage {
        y: 236
        visible: panel.view === SpinCup.Connecting
        title: Tr.text("racing.connecting")
        BusyRing { anchors.horizontalCenter: parent.horizontalCenter; width: 64; height: 64 }
    }
    RacePage {
        y: 236
        visible: panel.view === SpinCup.Qualify
        picture: largeness > 1 ? "" : "icons/free spins" // there is no room below the booster
        title: Tr.text("spincup.qualify")
        text: Tr.text("spincup.qualify_text")
        Trophies { }
    }
    RacePage {
        y: 236
        visible: panel.view === SpinCup.Matching
        title: Tr.text("racing.rivals")
        BusyRing { anchors.horizontalCenter: parent.horizontalCenter; width: 64; height: 64 }
        Trophies { }
    }
    RacePage {
        y: 236
        visible: panel.view === SpinCup.Countdown
        title: Tr.text("spincup.starts")
        Countdown { id: start; until: SpinCup.roundStart }
        Amount { width: parent.width; text: start.text; font.pixelSize: 56; horizontalAlignment: Text.AlignHCenter }
        Trophies { }
    }
    RacePage {
        y: 236
        // A result without a reward is collected by itself, and waits here only if that got lost.
        visible: panel.view === SpinCup.Result && (SpinCup.hasResult || !SpinCup.busy)
        title: Tr.text("spincup.result")

        PlaceSign {
            visible: text !== ""
            anchors.horizontalCenter: parent.horizontalCenter
            look: "gold"
            size: 76
            text: SpinCup.placeText(SpinCup.result.place)
        }
        Row {
            visible: SpinCup.result.rewarded
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.space.line

            Amount {
                height: 44
                text: "+" + SpinCup.result.rewardText
                font.pixelSize: Theme.size.amount
                verticalAlignment: Text.AlignVCenter
            }
            SkinableImage { width: 44; height: 44; address: "icons/trophy" }
        }
        DefaultButton {
            width: parent.width
            kind: DefaultButton.Primary
            text: Tr.text(SpinCup.result.rewarded ? "spincup.collect" : "div.next")
            disabled: !SpinCup.online || SpinCup.busy
            onClicked: if (SpinCup.collect()) collected.play()
        }
    }
    SkinableAudioInjector { id: collected; address: "spincup/sounds/collect"; feature: "spincup" }
}
