import QtQuick
import Casino.DailyCommon
import Casino.Ui
import Casino.XmasLottery

/// The player's tickets under the tree; the other side of the board tells how the raffle goes.
FeatureScene {
    id: scene

    property bool helping: false
    readonly property var colors: AssetManager.palette("xmaslottery")

    function goBack() {
        if (helping)
            helping = false;
        else
            closeScene();
    }

    title: Tr.text("xmaslottery.title")
    backdrop: "xmaslottery/night"
    needed: 1160
    middle: 660
    until: XmasLottery.endTime
    tools: IconButton { visible: !scene.helping; glyph: "help"; name: Tr.text("div.help"); onClicked: scene.helping = true }

    world: [
        Item {
            id: home
            width: 1280
            height: 720
            opacity: scene.helping ? 0 : 1
            visible: opacity > 0
            enabled: !scene.helping

            Behavior on opacity { NumberAnimation { duration: 400 } }

            SkinableImage {
                id: ticket
                x: 600
                y: 150
                address: "xmaslottery/ticket"
                rotation: -3

                Headline {
                    x: 60
                    y: 44
                    width: 480
                    text: Tr.text("xmaslottery.your_tickets")
                    color: scene.colors.ink
                    font.pixelSize: Theme.size.popup
                    horizontalAlignment: Text.AlignHCenter
                }
                Headline {
                    x: 60
                    y: 88
                    width: 480
                    height: 150
                    text: XmasLottery.amountText
                    color: scene.colors.red
                    font.pixelSize: 130
                    fontSizeMode: Text.Fit
                    minimumPixelSize: 40
                    wrapMode: Text.NoWrap
                    horizontalAlignment: Text.AlignHCenter
                    verticalAlignment: Text.AlignVCenter
                }
            }
            SkyNote {
                visible: PlayerLinks.canBuy
                x: 900 - width / 2
                y: 484
                maximumWidth: 640
                text: Tr.text("xmaslottery.more_tickets")
            }
            DefaultButton {
                visible: PlayerLinks.canBuy
                x: 900 - width / 2
                y: 576
                width: Math.max(360, implicitWidth)
                hero: true
                text: Tr.text("xmaslottery.to_the_shop")
                onClicked: XmasLottery.toTheShop()
            }
        },
        Item {
            width: 1280
            height: 720
            opacity: scene.helping ? 1 : 0
            visible: opacity > 0
            enabled: scene.helping

            Behavior on opacity { NumberAnimation { duration: 400 } }

            Panel {
                x: 580
                y: 112
                width: 640
                height: 560

                Column {
                    x: 28
                    y: 24
                    width: parent.width - 56
                    spacing: 14

                    Headline { width: parent.width; text: Tr.text("div.how_it_works"); font.pixelSize: Theme.size.popup }
                    Repeater {
                        model: [
                            {picture: "xmaslottery/ticket", text: Tr.text("xmaslottery.more_tickets")},
                            {picture: "xmaslottery/suitcase", text: Tr.text("xmaslottery.help_draw")},
                            {picture: "icons/gift", text: Tr.text("xmaslottery.help_consolation")}
                        ]

                        Row {
                            id: step

                            required property var modelData

                            spacing: 16

                            SkinableImage { width: 84; height: 84; address: step.modelData.picture }
                            Paragraph {
                                width: 480
                                height: 84
                                verticalAlignment: Text.AlignVCenter
                                text: step.modelData.text
                                font.pixelSize: Theme.size.tile
                            }
                        }
                    }
                }
                TapPlate {
                    id: conditions
                    x: 28
                    y: 474
                    width: link.implicitWidth
                    height: 56
                    onTapped: XmasLottery.openConditions()

                    Accessible.role: Accessible.Link
                    Accessible.name: link.text
                    Accessible.onPressAction: conditions.click()

                    Label {
                        id: link
                        anchors.centerIn: parent
                        text: Tr.text("xmaslottery.conditions")
                        color: Ink.link
                        font.underline: true
                    }
                }
                DefaultButton {
                    x: parent.width - width - 28
                    y: 474
                    kind: DefaultButton.Primary
                    text: Tr.text("div.got_it")
                    onClicked: scene.helping = false
                }
            }
        }
    ]
}
