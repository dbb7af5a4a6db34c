import QtQuick
import Casino.Shop
import Casino.Ui

/// What a purchase has brought, and how far it has moved the payment bar.
Scene {
    id: scene

    readonly property purchaseSummary summary: Shop.summaryOf(Object.assign({}, parameter.purchaseResponse))
    readonly property paymentProgress bar: summary.bar

    needs: ["purchaseResponse"]
    undisturbed: true
    kept: true
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    Cover { light: 0.9 }
    WinLight { anchors.fill: parent }
    Column {
        anchors.centerIn: parent
        width: Math.min(scene.width - 2 * (Theme.space.edge + Stage.notch), 940)
        spacing: scene.bar.enabled ? 24 : 44

        Lettering {
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(implicitWidth, parent.width)
            text: Theme.buttonText(Tr.text("shop.thank_you"))
            size: Theme.size.hero * (scene.bar.enabled ? 0.7 : 1)
            arc: 0.1

            NumberAnimation on scale { from: 0.4; to: 1; duration: 380; easing.type: Easing.OutBack }
        }
        Headline {
            visible: text !== ""
            width: parent.width
            text: scene.parameter.note ? Tr.text(scene.parameter.note)
                : goods.rewards.length > 0 ? "" : Tr.text("shop.goods_elsewhere")
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            font.pixelSize: Theme.size.section
        }
        LandingGoods {
            id: goods

            anchors.horizontalCenter: parent.horizontalCenter
            room: Qt.size(parent.width, 264)
            rewards: RewardHelper.of(scene.summary.goods)
            step: 120
        }
        Panel {
            visible: scene.bar.enabled
            width: parent.width
            height: 160

            Countdown { id: period; until: scene.bar.end }
            Headline {
                x: Theme.space.edge
                y: 14
                width: time.x - x - Theme.space.tile
                text: scene.bar.complete ? Tr.text("paymentbar.bar_completed")
                    : Tr.text("paymentbar.missing", {currencyAmount: scene.bar.missing})
                color: scene.bar.complete ? Ink.done : Ink.main
                font.pixelSize: Theme.size.section
            }
            TimeLeft {
                id: time

                visible: !scene.bar.complete && period.running
                x: next.x - width - Theme.space.inner
                y: 14
                text: Tr.text("paymentbar.bar_time_still") + " " + Format.readable(period.left, 2)
            }
            PaymentTrack {
                x: Theme.space.edge
                y: 50
                width: (next.visible ? next.x : parent.width) - x - Theme.space.inner
                bar: scene.bar
                fill: scene.bar.fillBefore
                onReached: Sounds.playOneShot("shop/station")

                SequentialAnimation on fill {
                    PauseAnimation { duration: 300 + goods.step * goods.rewards.length }
                    NumberAnimation { to: scene.bar.fill; duration: Theme.motion.count; easing.type: Easing.InOutQuad }
                }
            }
            RewardTile {
                id: next

                visible: scene.bar.enabled && !scene.bar.complete
                x: parent.width - width - 10
                y: 10
                width: 140
                height: 140
                reward: visible ? RewardHelper.of(scene.bar.next)[0] : undefined
            }
        }
        DefaultButton {
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.max(340, implicitWidth)
            hero: true
            text: Tr.text("shop.great")
            onClicked: scene.closeScene()
        }
    }
}
