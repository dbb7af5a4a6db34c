import QtQuick
import Casino.ChipOlymp
import Casino.Ui

/// Beside the slot: the win to beat, and how near the next slip is.
GameTeaserPanel {
    id: panel

    readonly property var colors: AssetManager.palette("chipolymp")
    readonly property bool near: ChipOlymp.slip >= 0.7
    /// There is a win to beat, or one to be proud of.
    readonly property bool known: ChipOlymp.stepCount > 0 || ChipOlymp.justReached
    readonly property bool lacksLadder: !known && ChipOlymp.ladder.state !== Loading.Loading

    width: 320
    backdrop: "chipolymp/panel"
    opensHelp: true
    onHelpWanted: ChipOlymp.showInfoLayer()
    onOpened: ChipOlymp.panelOpened(panel)
    onClosing: ChipOlymp.panelClosed(panel)

    Lettering {
        width: Math.min(implicitWidth, panel.width - panel.buttonsWidth - 30)
        size: 32
        text: Theme.buttonText(Tr.text("chipolymp.title"))
    }
    Item {
        y: 66
        width: parent.width
        height: 300

        SkinableImage { id: medal; anchors.horizontalCenter: parent.horizontalCenter; width: 170; height: 170; address: "chipolymp/medal" }
        Plate {
            look: "pill plain"
            visible: panel.known
            y: 168
            width: parent.width
            height: 112

            Label {
                x: 12
                y: 12
                width: parent.width - 24
                text: Tr.text(ChipOlymp.justReached ? "chipolymp.just_reached" : ChipOlymp.atTop ? "chipolymp.at_top" : "chipolymp.to_beat")
                color: Ink.soft
                horizontalAlignment: Text.AlignHCenter
            }
            Amount {
                id: amount
                x: 12
                y: 40
                width: parent.width - 24
                height: 60
                text: ChipOlymp.amount
                font.pixelSize: Theme.size.big
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
        }
        SequentialAnimation {
            id: swell
            NumberAnimation { targets: [medal, amount]; property: "scale"; to: 1.12; duration: 160; easing.type: Easing.OutCubic }
            NumberAnimation { targets: [medal, amount]; property: "scale"; to: 1; duration: 420; easing.type: Easing.OutBounce }
        }
    }
    Column {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        spacing: Theme.space.card

        Plate {
            look: "pill plain"
            width: parent.width
            height: warning.y + warning.height + 14

            Glow {
                anchors.centerIn: gauge
                width: gauge.width + 60
                height: 110
                color: panel.colors.ember
                opacity: panel.near ? 1 : 0

                Behavior on opacity { NumberAnimation { duration: 600 } }
            }
            ProgressBar {
                id: gauge
                x: 30
                y: 16
                width: parent.width - 2 * x
                height: 24
                inWell: true
                kind: panel.near ? ProgressBar.Value : ProgressBar.Chosen
                progress: ChipOlymp.slip
                Accessible.name: warning.text
            }
            Paragraph {
                id: warning
                x: 16
                y: 48
                width: parent.width - 32
                text: Tr.text(
                    panel.near ? "chipolymp.slip_near"
                        : ChipOlymp.move === ChipOlymp.StageDown ? "chipolymp.step_down"
                        : "chipolymp.slip_far"
                )
                horizontalAlignment: Text.AlignHCenter
            }
        }
        DefaultButton {
            width: parent.width
            height: Theme.measure.big
            kind: DefaultButton.Primary
            text: Tr.text(panel.lacksLadder ? "div.try_again" : "chipolymp.show_ladder")
            onClicked: panel.lacksLadder ? ChipOlymp.showLadder() : ChipOlymp.showLeaderboardPopup()
        }
    }
    Connections {
        target: ChipOlymp
        function onMoved() {
            swell.restart();
        }
    }
}
