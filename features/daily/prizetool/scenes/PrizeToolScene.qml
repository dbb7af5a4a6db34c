pragma ComponentBehavior: Bound

import QtQuick
import Casino.DailyCommon
import Casino.PrizeTool
import Casino.Ui

/// Won for real: the prize by post, or chips at once.
FeatureScene {
    id: scene

    readonly property openPrize prize: PrizeTool.prizeIn(parameter.openPrize)
    readonly property string picture: PrizeTool.imageOf(prize.prizeSlug)
    /// "choice", "address", "sent" or "chips".
    property string view: prize.onlyChips ? "chips" : "choice"
    /// The choice is made, and there is no way back to it.
    readonly property bool claiming: PrizeTool.sending.busy || PrizeTool.taking.busy || leaving.running

    function goBack() {
        if (!claiming && (view === "address" || (view === "chips" && !prize.onlyChips)))
            view = "choice";
        else
            closeScene();
    }

    needs: ["openPrize"]
    // Over an open keyboard the form needs its place.
    title: view === "address" && InputMethod.visible ? "" : Tr.text("prizetool.title")
    backdrop: "prizetool/stage"
    header: GiftWallet { id: wallet; anchors.centerIn: parent }
    Component.onCompleted: PrizeTool.clearFaults()

    component View: Item {
        property string name

        anchors.fill: parent
        opacity: scene.view === name ? 1 : 0
        visible: opacity > 0
        enabled: scene.view === name

        Behavior on opacity { NumberAnimation { duration: Theme.motion.screen } }
    }

    View {
        name: "choice"

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 30
            spacing: 28
            transformOrigin: Item.Top
            scale: Math.min(1, parent.width / width)

            ChoiceCard {
                best: true
                picture: scene.picture
                title: scene.prize.title
                text: Tr.text("prizetool.by_post")

                DefaultButton {
                    anchors.fill: parent
                    kind: DefaultButton.Primary
                    text: Tr.text("prizetool.take_prize")
                    onClicked: scene.view = "address"
                }
            }
            ChoiceCard {
                picture: "daily/pile 5"
                title: scene.prize.chipsText
                text: Tr.text("prizetool.at_once")

                DefaultButton { anchors.fill: parent; text: Tr.text("prizetool.take_chips"); onClicked: scene.view = "chips" }
            }
        }
    }
    View {
        name: "address"

        AddressMask { id: mask; width: parent.width - parcel.width - Theme.space.card; height: parent.height }
        Panel {
            id: parcel
            x: parent.width - width
            width: parent.width < 1100 ? 280 : 348 // the form's short fields need their room
            height: parent.height

            SkinableImage { x: (parent.width - width) / 2; y: 24; width: 240; height: 240; address: scene.picture }
            Headline {
                x: 20
                y: 280
                width: parent.width - 2 * x
                height: 90
                text: scene.prize.title
                color: Ink.value
                horizontalAlignment: Text.AlignHCenter
                fontSizeMode: Text.Fit
            }
            Column {
                x: 24
                y: parent.height - height - 24
                width: parent.width - 2 * x
                spacing: 12

                DefaultButton {
                    width: parent.width
                    text: Tr.text("prizetool.back")
                    interactable: !PrizeTool.sending.busy
                    onClicked: scene.view = "choice"
                }
                DefaultButton {
                    width: parent.width
                    height: Theme.measure.big
                    kind: DefaultButton.Primary
                    text: Tr.text("prizetool.send")
                    costs: true
                    follows: PrizeTool.sending
                    onClicked: PrizeTool.submit(scene.prize.id, mask.texts())
                }
            }
        }
    }
    View {
        name: "sent"

        ChoiceCard {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 30
            best: true
            picture: scene.picture
            title: scene.prize.title
            text: Tr.text("prizetool.sent")

            DefaultButton {
                anchors.fill: parent
                kind: DefaultButton.Primary
                text: Tr.text("prizetool.done")
                onClicked: scene.finishVisit()
            }
        }
    }
    View {
        name: "chips"

        ChoiceCard {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 30
            best: true
            picture: "daily/pile 5"
            title: scene.prize.chipsText
            text: scene.prize.onlyChips ? scene.prize.title : Tr.text("prizetool.instead", {prize: scene.prize.title})

            DefaultButton {
                anchors.fill: parent
                kind: DefaultButton.Primary
                text: Tr.text("prizetool.collect")
                costs: true
                follows: PrizeTool.taking
                disabled: leaving.running
                onClicked: PrizeTool.takeChips(scene.prize)
            }
        }
    }
    Connections {
        target: PrizeTool.sending

        function onSucceeded() { if (scene.view === "address") scene.view = "sent"; }
    }
    Connections {
        target: PrizeTool.taking

        function onSucceeded() {
            wallet.show();
            leaving.start();
        }
    }
    // The chips are on their way.
    Timer { id: leaving; interval: 1600; onTriggered: scene.finishVisit() }
}
