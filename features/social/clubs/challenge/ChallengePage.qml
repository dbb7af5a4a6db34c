pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Ui

/// The vault with its keys, and the task that the members play for.
Item {
    id: page

    readonly property clubChallengeView view: ClubChallenges.view
    readonly property int keys: view.keys
    property bool ready: false

    onKeysChanged: if (ready && keys > 0) clink.play()
    Component.onCompleted: ready = true

    EmptyState {
        visible: !page.view.exists
        anchors.centerIn: parent
        icon: "clubs/challenge/vault/img_safe_1"
        title: Tr.text("clubs.no_challenge_title")
        text: Tr.text("clubs.no_challenge_text")
    }
    Item {
        id: vault
        visible: page.view.exists
        width: page.width - panel.width - 16
        height: page.height

        SkinableImage {
            id: safe

            readonly property real size: Math.min(parent.width * 0.86, 400, parent.height - 204)

            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - 200 - height
            width: size * (0.64 + 0.09 * page.view.safe)
            height: width
            address: page.view.safePicture
        }
        Plate {
            look: "pill plain"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 8
            width: chips.implicitWidth + 92
            height: 52

            SkinableImage { x: 8; y: 5; width: 42; height: 42; address: "icons/chips" }
            Amount {
                id: chips
                x: 58
                anchors.verticalCenter: parent.verticalCenter
                text: page.view.chips
                font.pixelSize: Theme.size.popup
            }
        }
        Panel {
            y: parent.height - height
            width: parent.width
            height: 186

            Row {
                x: 20
                y: 12
                width: parent.width - 40

                Label {
                    width: parent.width - time.width
                    text: Tr.text("clubs.challenge_progress_bar_info", {from: page.view.finished, to: page.view.total})
                }
                TimeLeft {
                    id: time
                    visible: clock.running
                    text: Format.readable(Math.max(60, clock.left), 2, Format.Minutes | Format.Hours)
                    size: Theme.size.small
                }
            }
            Item {
                id: track
                x: 24
                y: 66
                width: parent.width - 2 * x - 14
                height: 18

                ProgressBar { anchors.fill: parent; progress: page.view.progress }
                Repeater {
                    model: RecordModel { records: page.view.marks }

                    KeyField {
                        required property clubKeyMark record

                        x: track.width * record.place - width / 2
                        y: (track.height - height) / 2
                        state: record.state
                    }
                }
            }
            Label {
                x: 20
                y: 122
                width: (open.visible ? open.x : parent.width) - x - 10
                text: Tr.text("clubs.keys_collected", {from: page.view.keys, to: page.view.totalKeys})
                color: Ink.soft
            }
            DefaultButton {
                id: open
                visible: page.view.safeButton !== ""
                x: parent.width - width - 16
                y: 108
                width: Math.min(Math.max(200, implicitWidth), parent.width * 0.66) // leaves room for the keys
                height: 62
                kind: DefaultButton.Primary
                text: Tr.text(page.view.safeButton === "open" ? "clubs.open_vault" : "clubs.buy_keys")
                onClicked: ScenesManager.showPopupScene(
                    page.view.safeButton === "open" ? "clubs/scenes/openvault" : "clubs/scenes/buymissingkeys"
                )
            }
        }
    }
    TaskPanel {
        id: panel
        visible: page.view.exists
        x: page.width - width
        width: Math.min(560, page.width * 0.52)
        height: page.height
    }
    Countdown { id: clock; until: page.view.until }
    SkinableAudioInjector { id: clink; address: "clubs/key" }
}
