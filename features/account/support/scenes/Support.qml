pragma ComponentBehavior: Bound

import QtQuick
import Casino.Support
import Casino.Ui

/// Answers, the ways to more of them, and the way out.
FeatureScene {
    id: scene

    property string unfolded
    readonly property real edge: 50 - narrower * 0.08

    title: Tr.text("support.title")
    backdrop: "support/backdrop"
    apart: true
    world: [
        SkinableImage {
            x: scene.edge + 60
            y: 96
            width: 240
            height: 240
            address: "support/buoy"

            SequentialAnimation on rotation {
                loops: Animation.Infinite
                NumberAnimation { to: 6; duration: 2200; easing.type: Easing.InOutSine }
                NumberAnimation { to: -6; duration: 2200; easing.type: Easing.InOutSine }
            }
        },
        Panel {
            x: scene.edge
            y: 696 - height
            width: 360
            height: ways.height + 40

            Column {
                id: ways
                x: 20
                y: 20
                width: 320
                spacing: Theme.space.tile

                SupportButton { width: ways.width }
                DefaultButton {
                    width: ways.width
                    icon: "support/book"
                    text: Tr.text("support.help_page")
                    onClicked: SupportDesk.openHelpPage()
                }
                DefaultButton {
                    width: ways.width
                    icon: "icons/star"
                    text: Tr.text("support.rate")
                    onClicked: ScenesManager.showPopupScene("feedback/scenes/feedback")
                }
                DefaultButton {
                    width: ways.width
                    kind: DefaultButton.Danger
                    text: Tr.text(SupportDesk.deletionPlanned ? "delete_account.delete_stats_btn" : "delete_account.delete_btn")
                    onClicked: ScenesManager.showPopupScene(
                        "support/scenes/deleteaccount",
                        SupportDesk.deletionPlanned ? {revoke: true} : {"delete": true}
                    )
                }
            }
        },
        Panel {
            x: scene.edge + 384
            y: 96
            width: parent.width - x - scene.edge
            height: 600

            Flickable {
                id: list

                function reveal(row: Item) {
                    contentY = Math.max(contentY, row.y + row.height - height);
                }

                anchors { fill: parent; margins: 20; rightMargin: 7 }
                contentHeight: questions.height
                clip: true
                boundsBehavior: Flickable.StopAtBounds

                Column {
                    id: questions
                    width: parent.width - 13
                    spacing: 11

                    Repeater {
                        model: ["money", "chips", "jokers", "device", "purchase", "round", "password", "deletion"]

                        Question {
                            id: entry
                            required property string modelData
                            width: questions.width
                            question: Tr.text("support.q_" + modelData)
                            answer: Tr.text("support.a_" + modelData)
                            isOpen: scene.unfolded === modelData
                            onTapped: scene.unfolded = isOpen ? "" : modelData
                            onHeightChanged: if (isOpen) list.reveal(entry)
                        }
                    }
                }
                ScrollMark { list: list }
            }
        }
    ]
}
