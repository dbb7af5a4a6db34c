import QtQuick
import Casino.Suitcases
import Casino.Ui

/// A wet street at night: the banker's car rolls in, flashes its lights, and the offer counts up.
SwitchView {
    id: view

    required property richSpoilsData game
    property string banker
    /// "", "arriving", "counting", "counted", then "open" for an answer.
    property string phase

    signal sounded(string name)

    function present() {
        if (!active)
            return;
        if (!game.hasOffer) {
            // The amount got lost on its way.
            phase = "";
            RichSpoils.renew();
            return;
        }
        phase = "arriving";
        arrival.restart();
    }

    /// Whoever still taps along would answer without having seen the offer.
    function openForAnswer() {
        if (phase !== "counted" || !active || Stage.isHandBusy())
            return;
        phase = "open";
        thump.restart();
        sounded("deal_button_wush");
    }

    name: "offer"
    shift: Qt.point(0, 0)
    onActivated: {
        banker = RichSpoils.nickname();
        phase = "";
        car.x = 1500;
    }
    onEntryAnimationFinished: present()
    onGameChanged: if (active && presence === 1 && phase === "" && game.hasOffer) present()
    onDeactivated: arrival.stop()

    SkinableImage {
        id: street

        x: -200
        address: "richspoils/street"

        SkyAbove { y: -height; width: 1680; height: 241; address: Stage.width < 1280 ? street.address : "" }
    }
    Item {
        id: car
        x: 1500
        y: 350
        width: 640
        height: 330

        SkinableImage { id: beam; x: -404; y: 98; address: "richspoils/car light"; visible: false }
        SkinableImage { address: "richspoils/car" }
    }
    Plate {
        id: plate
        x: 70
        y: 112
        width: 560
        height: 236
        look: "toast"
        visible: view.phase !== ""
        onVisibleChanged: if (visible) plateAppears.restart()

        Headline {
            x: 24
            y: 18
            width: parent.width - 48
            height: 44
            text: Tr.text("richspoils.banker", {name: view.banker})
            font.pixelSize: 30
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
        Label {
            x: 24
            y: 62
            width: parent.width - 48
            text: Tr.text("richspoils.offers")
            color: Ink.soft
            horizontalAlignment: Text.AlignHCenter
        }
        Row {
            id: holder
            anchors.horizontalCenter: parent.horizontalCenter
            y: 104
            spacing: Theme.space.tile

            SkinableImage { width: 84; height: 84; address: "icons/chips"; opacity: view.phase === "open" ? 1 : 0 }
            Amount {
                width: Math.min(implicitWidth, 400)
                height: 84
                text: sum.text
                font.pixelSize: 76
                verticalAlignment: Text.AlignVCenter
            }
        }
        NumberAnimation {
            id: plateAppears
            target: plate
            property: "scale"
            from: 0.5
            to: 1
            duration: Theme.motion.popupIn
            easing.type: Easing.OutBack
        }
        NumberAnimation { id: thump; target: holder; property: "scale"; from: 1.5; to: 1; duration: 300 }
    }
    Row {
        x: 70
        y: 372
        width: 560
        spacing: Theme.space.card
        visible: view.phase === "open"
        onVisibleChanged: if (visible) choice.restart()

        DefaultButton {
            id: take
            width: 300
            height: 80
            kind: DefaultButton.Primary
            text: Tr.text("richspoils.take")
            costs: true
            follows: RichSpoils.moving
            onClicked: { view.sounded("deal_accept_laugh" + (1 + Math.floor(Math.random() * 2))); RichSpoils.takeOffer(); }
        }
        DefaultButton {
            id: reject
            width: 244
            height: 80
            text: Tr.text("richspoils.reject")
            costs: true
            follows: RichSpoils.moving
            onClicked: { view.sounded("deal_decide_hmm"); RichSpoils.rejectOffer(); }
        }
    }
    DefaultButton {
        x: 200
        y: 220
        width: 300
        visible: view.phase === "" && view.presence === 1 && !view.game.hasOffer && !busy
        kind: DefaultButton.Primary
        text: Tr.text("div.try_again")
        follows: RichSpoils.renewing
        onClicked: RichSpoils.renew()
    }
    ParallelAnimation {
        id: choice
        NumberAnimation { target: take; property: "scale"; from: 0; to: 1; duration: 320; easing.type: Easing.OutBack }
        NumberAnimation { target: reject; property: "scale"; from: 0; to: 1; duration: 420; easing.type: Easing.OutBack }
    }
    NumberTicker {
        id: sum
        duration: 2000
        easing.type: Easing.OutBack
        onFinished: {
            if (view.phase !== "counting")
                return;
            view.sounded("deal_coin_kling");
            view.phase = "counted";
            view.openForAnswer();
        }
    }
    Connections {
        target: Stage
        function onHandRested() {
            view.openForAnswer();
        }
    }
    SequentialAnimation {
        id: arrival

        ScriptAction { script: { sum.run(0, 0); view.sounded("deal_car"); } }
        NumberAnimation { target: car; property: "x"; from: 1500; to: 490; duration: 900; easing.type: Easing.OutCubic }
        SequentialAnimation {
            loops: 2
            PropertyAction { target: beam; property: "visible"; value: true }
            PauseAnimation { duration: 240 }
            PropertyAction { target: beam; property: "visible"; value: false }
            PauseAnimation { duration: 160 }
        }
        ScriptAction { script: { view.phase = "counting"; sum.run(0, view.game.offerValue); } }
    }
}
