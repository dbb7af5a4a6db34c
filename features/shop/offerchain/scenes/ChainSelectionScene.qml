pragma ComponentBehavior: Bound

import QtQuick
import Casino.OfferChain
import Casino.Ui

/// Which of several chains to walk.
PopupScene {
    id: scene

    title: Tr.text("offer-chain.choose")
    panelWidth: 760

    Connections {
        target: OfferChain
        function onUpdated() {
            if (OfferChain.state.offered.length === 0)
                scene.closeScene();
        }
    }
    Flow {
        width: parent.width
        topPadding: 8 // for the badges, also when the list scrolls
        rightPadding: 12
        spacing: Theme.space.card

        Repeater {
            model: RecordModel { records: OfferChain.state.offered; key: "chainId" }

            TapPlate {
                id: choice

                required property offerChainData record
                required property int index

                look: "card"
                width: ((parent?.width ?? 0) - 12 - Theme.space.card) / 2
                height: 210
                disabled: record.cooling
                onTapped: {
                    scene.closeScene();
                    OfferChain.openScene(record.chainId);
                }

                Accessible.role: Accessible.Button
                Accessible.name: Tr.text("offer-chain.number", {number: index + 1}) + ", " + countdown.text
                Accessible.onPressAction: choice.click()

                RemoteImage {
                    anchors { fill: parent; margins: 5 }
                    localized: true
                    fills: true
                    radius: Theme.radius.tile
                    opacity: choice.record.cooling ? 0.45 : 1
                    url: choice.record.folder ? `events/${choice.record.folder}lobbyteaser/lobbyteaser_{locale}.png` : ""
                }
                TimeLeft {
                    visible: countdown.running
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: parent.height - height - 12
                    size: Theme.size.text
                    text: choice.record.cooling ? Tr.text("offer-chain.cooldown") + " " + countdown.text : countdown.text
                }
                Badge {
                    x: parent.width - width + 10
                    y: -8
                    text: choice.record.cooling || choice.record.collectableRewardsCnt < 1 ? "" : choice.record.collectableRewardsCnt
                }
                Countdown { id: countdown; until: choice.record.cooling ? choice.record.unlockTime : choice.record.end }
            }
        }
    }
}
