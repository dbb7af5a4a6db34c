pragma ComponentBehavior: Bound

import QtQuick
import Casino.Loyalty
import Casino.Ui

/// The monthly gift drops in. The player pulls its lid off, and what was in it comes out.
Scene {
    id: scene

    /// The goods stay while the popup closes: a claimed gift is gone.
    property var goods: []
    readonly property string gem: Tr.text("loyalty.level_" + Loyalty.standing.level)
    property int shown: 0
    /// After a failure the player may leave, and find the gift again later.
    property bool closable: false

    function goBack() {
        if (closable)
            closeScene();
        else
            collect.click();
    }
    function pictureOf(reward: var): string {
        return reward.key === "chips" ? "rewards/vip_reward_chips" : "";
    }

    // The lobby is drawn again when the rewards are about to fly there.
    seeThrough: !collect.hidden
    entered: night.opacity === 1

    Keys.onEscapePressed: goBack()
    Keys.onBackPressed: goBack()
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Component.onCompleted: {
        goods = RewardHelper.of(Loyalty.gift);
        if (goods.length === 0) {
            Loyalty.reportMissingGift();
            closeScene();
            return;
        }
        found.play();
    }

    Rectangle {
        id: night
        anchors.fill: parent
        color: Theme.color.window

        NumberAnimation on opacity { from: 0; to: 1; duration: Theme.motion.cover }
        Behavior on opacity { enabled: scene.seeThrough; NumberAnimation { duration: Theme.motion.hide } }
    }
    Cover { light: 0.9 }
    Item {
        id: room
        anchors.horizontalCenter: parent.horizontalCenter
        y: 70
        width: 1000
        height: 620

        Rays {
            visible: gift.state !== GiftBox.Falling
            x: 50
            y: -50
            width: 900
            height: 900
            color: Theme.color.glowValue
        }
        Glow {
            id: glow
            x: 180
            y: 60
            width: 640
            height: 560
            color: Theme.color.glowValue
            opacity: gift.state === GiftBox.Open ? 1 : 0

            Behavior on opacity { NumberAnimation { duration: 500 } }
        }
        Repeater {
            model: gift.state === GiftBox.Open ? scene.goods.slice(0, 2) : []

            SkinableImage {
                id: prize

                required property var modelData
                required property int index

                x: 500 + (index === 0 ? -110 : 10)
                width: 100
                height: 100
                address: scene.pictureOf(modelData) || modelData.image
                opacity: 0

                SequentialAnimation {
                    running: true
                    PauseAnimation { duration: 800 * prize.index }
                    PropertyAction { target: prize; property: "opacity"; value: 1 }
                    NumberAnimation { target: prize; property: "y"; from: 330; to: 170; duration: 600; easing.type: Easing.OutBack }
                }
            }
        }
        SkinableImage {
            x: gift.box.x - width / 2
            y: gift.box.y - height / 2
            rotation: gift.boxTurn
            address: "loyalty/gift box"
        }
        SkinableImage {
            id: lid
            x: gift.lid.x - width / 2
            y: gift.lid.y - height / 2 + hint.lift
            rotation: gift.lidTurn
            address: "loyalty/gift lid"

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text("loyalty.gift_lid")
            Accessible.onPressAction: gift.springOpen()

            // The area moves with the lid, so places are told in the room's coordinates.
            MouseArea {
                enabled: gift.state === GiftBox.Settled || gift.state === GiftBox.Open
                anchors.fill: parent
                onPressed: mouse => gift.grab(mapToItem(room, mouse.x, mouse.y))
                onPositionChanged: mouse => gift.drag(mapToItem(room, mouse.x, mouse.y))
                onReleased: gift.release()
                onCanceled: gift.release()
                // Who only taps gets it open too.
                onClicked: if (gift.state === GiftBox.Settled) gift.springOpen()
            }
        }
    }
    Column {
        id: headline
        anchors.horizontalCenter: parent.horizontalCenter
        y: 24
        spacing: 4

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.space.card

            SkinableImage { width: 84; height: 84; address: "profile/loyalty/ico_" + Loyalty.standing.gem }
            Lettering {
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(implicitWidth, scene.width * 0.62)
                look: "gold"
                size: 64
                text: Theme.buttonText(Tr.text("loyalty.gift_title", {gem: scene.gem}))
            }
        }
        Plate {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: gift.state === GiftBox.Settled
            look: "pill plain"
            width: line.width + 44
            height: 40

            Label { id: line; anchors.centerIn: parent; text: Tr.text("loyalty.gift_hint"); font.pixelSize: Theme.size.tile }
        }
        NumberAnimation on opacity { from: 0; to: 1; duration: 1500; easing.type: Easing.InExpo }
    }
    PrizeRow {
        y: 270
        height: 244
        spacing: 20

        Repeater {
            model: scene.goods

            RewardTile {
                id: tile

                required property var modelData
                required property int index
                readonly property bool there: index < scene.shown

                width: 214
                height: 244
                picture: scene.pictureOf(modelData)
                reward: picture ? undefined : modelData
                amount: modelData.amountShort
                text: modelData.countedName
                opacity: there ? 1 : 0
                scale: there ? 1 : 0.4

                Behavior on scale { NumberAnimation { duration: 420; easing.type: Easing.OutBack } }
            }
        }
    }
    DefaultButton {
        id: collect
        anchors.horizontalCenter: parent.horizontalCenter
        y: 588
        width: Math.max(340, implicitWidth)
        hero: true
        hidden: true
        text: Tr.text("loyalty.gift_collect")
        follows: Loyalty.claiming
        onClicked: Loyalty.claimGift()
    }
    CloseButton {
        visible: scene.closable
        x: parent.width - width - Theme.space.edge - Stage.notch
        y: Theme.space.edge
        onClicked: scene.goBack()
    }
    Connections {
        target: Loyalty.claiming
        function onSucceeded() {
            scene.closeScene();
        }
        function onFailed() {
            scene.closable = true;
        }
    }

    GiftBox {
        id: gift
        onImpact: strength => {
            thud.volume = 0.3 + 0.7 * strength;
            thud.play();
        }
        onStateChanged: if (state === GiftBox.Open) reveal.start()
    }
    FrameAnimation {
        running: scene.shown < scene.goods.length || gift.box.y < 1500
        onTriggered: gift.advance(frameTime)
    }
    SequentialAnimation {
        id: hint

        property real lift: 0

        running: gift.state === GiftBox.Settled
        loops: Animation.Infinite
        onStopped: lift = 0

        PauseAnimation { duration: 5000 }
        SequentialAnimation {
            loops: 2
            NumberAnimation { target: hint; property: "lift"; from: 0; to: -10; duration: 200 }
            NumberAnimation { target: hint; property: "lift"; from: -10; to: 0; duration: 200 }
        }
    }
    SequentialAnimation {
        id: reveal

        ScriptAction { script: holy.play() }
        PauseAnimation { duration: 1500 }
        ScriptAction {
            script: {
                gift.tumbleAway();
                show.play();
                next.start();
            }
        }
    }
    Timer {
        id: next
        interval: 500
        repeat: true
        triggeredOnStart: true
        onTriggered: {
            if (scene.shown < scene.goods.length) {
                ++scene.shown;
                return;
            }
            stop();
            collect.hidden = false;
            night.opacity = 0;
            pop.play();
        }
    }
    SkinableAudioInjector { id: found; address: "loyalty/found something"; feature: "loyalty" }
    SkinableAudioInjector { id: thud; address: "loyalty/impact"; feature: "loyalty" }
    SkinableAudioInjector { id: holy; address: "loyalty/holy"; feature: "loyalty" }
    SkinableAudioInjector { id: show; address: "loyalty/rewards show"; feature: "loyalty" }
    SkinableAudioInjector { id: pop; address: "loyalty/pop"; feature: "loyalty" }
}
