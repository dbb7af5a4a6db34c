import QtQuick
import Casino.Suitcases
import Casino.Ui

/// The end: what the player has won, counted up over an open suitcase.
SwitchView {
    id: view

    required property richSpoilsData game
    property bool counted: false

    signal claimed
    signal sounded(string name)

    name: "claim"
    duration: 750
    shift: Qt.point(0, 0)
    onActivated: {
        counted = false;
        sum.run(0, 0);
    }
    onEntryAnimationFinished: {
        sounded("deal_coin_upup");
        sum.run(0, game.won);
    }

    Rectangle { x: -200; y: -300; width: 1680; height: 1020; color: AssetManager.color("richspoils/palette/dim") }
    Rays { x: 640 - 430; y: -110; width: 860; height: 860 }
    Lettering {
        x: 640 - width / 2
        y: 96
        width: Math.min(implicitWidth, 800)
        text: Theme.buttonText(Tr.text("richspoils.won"))
        size: 62
        look: "moon"
        arc: 0.06
    }
    Item {
        id: holder
        x: 140
        y: 186
        width: 1000
        height: 130

        Amount {
            visible: !view.counted
            anchors.fill: parent
            text: sum.text
            color: AssetManager.color("richspoils/palette/value")
            font.pixelSize: 104
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
        Row {
            anchors.centerIn: parent
            visible: view.counted
            spacing: Theme.space.card

            SkinableImage { width: 110; height: 110; address: "icons/chips" }
            Lettering { width: Math.min(implicitWidth, 800); text: view.counted ? sum.text : ""; size: 112 }
        }
    }
    SkinableImage { x: 480; y: 318; address: "richspoils/lid " + Math.max(0, view.game.locked) % 4 }
    SkinableImage { x: 460; y: 364; address: "richspoils/body " + Math.max(0, view.game.locked) % 4 }
    Plate {
        readonly property string own: view.game.ownPrize

        look: "pill plain"
        visible: view.counted && own !== ""
        x: 640 - width / 2
        y: 540
        width: held.width + 44
        height: 36

        Label { id: held; anchors.centerIn: parent; text: Tr.text("richspoils.own_held", {amount: parent.own}) }
    }
    DefaultButton {
        x: 640 - width / 2
        y: 588
        width: Math.max(340, implicitWidth)
        hero: true
        text: Tr.text("richspoils.claim")
        follows: RichSpoils.claiming
        onClicked: {
            RichSpoils.claim();
            view.claimed();
        }
    }
    NumberTicker {
        id: sum
        duration: 2000
        easing.type: Easing.OutBack
        onFinished: {
            if (view.counted || !view.active || view.presence < 1)
                return;
            view.counted = true;
            view.sounded("deal_coin_kling");
            pop.restart();
        }
    }
    NumberAnimation {
        id: pop
        target: holder
        property: "scale"
        from: 1.35
        to: 1
        duration: 320
        easing.type: Easing.OutBack
    }
}
