pragma ComponentBehavior: Bound

import QtQuick
import Casino.Digger
import Casino.Ui

/// The last game, on a page of the field diary: who dug, three stamps, and the way to the finds.
SkinableImage {
    id: diary

    required property DigSounds jukebox
    readonly property var palette: AssetManager.palette("dinodigger")

    address: "dinodigger/diary"

    AvatarDisc { x: 44; y: 34; width: 92; own: true; rotation: -4 }
    SkinableText {
        x: 148
        y: 40
        width: 170
        height: 36
        text: UserData.userName
        color: diary.palette.ink
        font.pixelSize: Theme.size.title
        fontSizeMode: Text.Fit
    }
    SkinableText {
        x: 148
        y: 78
        width: 170
        height: 52
        text: Tr.text("dinodigger.diary")
        color: diary.palette.ink
        font.pixelSize: Theme.size.text
        fontSizeMode: Text.Fit
        wrapMode: Text.Wrap
    }
    Repeater {
        model: [
            {stamp: "dug", text: Tr.text("dinodigger.dug_up"), number: Digger.stats.digUps},
            {stamp: "found", text: Tr.text("dinodigger.discovered"), number: Digger.stats.digUpHits},
            {stamp: "missed", text: Tr.text("dinodigger.missed_out"), number: Digger.stats.digUpFail}
        ]

        Item {
            id: stamp

            required property var modelData
            required property int index

            x: 40 + 96 * index
            y: 158 + index % 2 * 14
            width: 92
            height: 140

            Accessible.role: Accessible.StaticText
            Accessible.name: modelData.text + ": " + modelData.number

            SkinableImage { width: 92; height: 92; rotation: (stamp.index - 1) * 7; address: "dinodigger/stamp " + stamp.modelData.stamp }
            SkinableText {
                width: 92
                height: 92
                text: stamp.modelData.number
                color: diary.palette.ink
                font.family: Theme.font.display
                font.pixelSize: Theme.size.big
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
            SkinableText {
                x: -1
                y: 96
                width: 94
                height: 42
                text: stamp.modelData.text
                color: diary.palette.ink
                font.pixelSize: Theme.size.small
                fontSizeMode: Text.Fit
                wrapMode: Text.WordWrap
                horizontalAlignment: Text.AlignHCenter
            }
        }
    }
    SkinableText {
        visible: !Digger.collectable
        x: 40
        y: 316
        width: 280
        height: 56
        text: Tr.text("dinodigger.inactive")
        color: diary.palette.ink
        font.pixelSize: Theme.size.text
        fontSizeMode: Text.Fit
        wrapMode: Text.WordWrap
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
    DefaultButton {
        visible: Digger.collectable
        x: 52
        y: 334
        width: 256
        kind: DefaultButton.Primary
        text: Tr.text("dinodigger.finds")
        onClicked: {
            diary.jukebox.playTrack("open_collect_layer");
            Digger.openRewards();
        }
    }
}
