pragma ComponentBehavior: Bound

import QtQuick
import Casino.FootballCup
import Casino.Ui

/// The next match of the player's country: chips that are bought before it can be multiplied.
FeatureScene {
    id: scene

    /// As it was when the screen opened: at the kick-off there is no next one.
    property cupView match: FootballCup.match
    readonly property var colors: AssetManager.palette("worldcup")

    title: Tr.text("worldcup.title")
    backdrop: "worldcup/pitch"
    high: true
    help: "worldcup/scenes/helpscene"
    Component.onCompleted: {
        match = FootballCup.match;
        if (!FootballCup.hasMatch)
            closeScene();
    }

    Countdown { id: kickOff; until: scene.match.start }

    component Side: Item {
        id: side

        required property cupTeam team
        property bool own: false
        readonly property string country: flag.country

        TeamFlag { id: flag; x: -156; y: 212; team: side.team }
        Plate {
            look: side.own ? "own" : "panel"
            x: -92
            y: 464
            width: 184
            height: 64

            AvatarDisc { visible: side.own; x: -34; width: 64; own: true }
            Headline {
                x: side.own ? 36 : 12
                width: parent.width - x - 12
                height: parent.height
                text: side.team.caption
                font.pixelSize: 44
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
        }
        SequentialAnimation {
            running: scene.entered
            NumberAnimation { target: flag; property: "scale"; from: 0.9; to: 1.04; duration: 260; easing.type: Easing.OutCubic }
            NumberAnimation { target: flag; property: "scale"; to: 1; duration: 400; easing.type: Easing.InOutSine }
        }
    }
    world: [
        Side { id: home; x: 290; team: scene.match.left; own: true },
        Side { x: 990; team: scene.match.right },
        SkinableImage {
            id: ball
            x: 532
            y: 306
            width: 216
            height: 216
            address: "worldcup/ball"

            SequentialAnimation {
                running: scene.entered
                NumberAnimation { target: ball; property: "y"; from: 306; to: 236; duration: 320; easing.type: Easing.OutQuad }
                NumberAnimation { target: ball; property: "y"; to: 306; duration: 700; easing.type: Easing.OutBounce }
            }
        },
        Plate {
            look: "golden tile"
            x: 640 - width / 2
            y: 56
            width: Math.max(408, clock.width + 44)
            height: 152

            Rectangle { anchors.fill: parent; anchors.margins: 7; radius: Theme.radius.tile; color: Theme.color.track }
            Label {
                x: 20
                y: 14
                width: parent.width - 40
                text: Tr.text(kickOff.running ? "worldcup.kick_off_in" : "worldcup.kicked_off")
                color: Theme.inkOn("well").soft
                font.pixelSize: Theme.size.tile
                horizontalAlignment: Text.AlignHCenter
            }
            Scoreboard {
                id: clock
                anchors.horizontalCenter: parent.horizontalCenter
                y: 50
                size: text.length > 8 ? 44 : 66
                text: kickOff.running ? kickOff.text : "00:00"
            }
        },
        Panel {
            x: 120
            y: 574
            width: 1040
            height: 124

            SkinableImage { x: -112; y: -36; address: "worldcup/chips left" }
            SkinableImage { x: parent.width - 24; y: -36; address: "worldcup/chips right" }
            SkinableImage {
                x: 4
                y: -56
                width: 204
                height: 204
                rotation: -8
                address: "worldcup/badge"

                Paragraph {
                    x: 30
                    y: 52
                    width: 144
                    height: 100
                    text: Tr.text("worldcup.up_to", {amount: FootballCup.maxBonus})
                    color: scene.colors.onBadge
                    font.family: Theme.font.display
                    font.pixelSize: 31
                    fontSizeMode: Text.Fit
                    minimumPixelSize: 18
                    lineHeight: 0.95
                    horizontalAlignment: Text.AlignHCenter
                    verticalAlignment: Text.AlignVCenter
                }
            }
            Headline {
                x: 212
                y: 12
                width: 496
                height: 44
                text: Tr.text("worldcup.main_header_1", {amount: FootballCup.maxBonus})
                color: Ink.value
                font.pixelSize: Theme.size.popup
                fontSizeMode: Text.Fit
                minimumPixelSize: 20
                verticalAlignment: Text.AlignVCenter
            }
            Paragraph {
                x: 212
                y: 58
                width: 496
                height: 54
                text: Tr.text("worldcup.main_desc_1", {country: home.country})
                color: Ink.main
                fontSizeMode: Text.Fit
                minimumPixelSize: 14
            }
            DefaultButton {
                visible: PlayerLinks.canBuy
                x: 724
                y: 22
                width: 292
                hero: true
                disabled: !kickOff.running
                text: Tr.text("worldcup.get_chips")
                onClicked: FootballCup.showShop()
            }
        }
    ]
}
