import QtQuick
import Casino.Cards
import Casino.Ui

/// A thick book that tells at a glance where it stands.
TapPlate {
    id: cover

    property cardBook record
    property bool badges: true
    property bool ribbon: true
    readonly property var colors: AssetManager.palette("symbols")
    readonly property string state_: record.isCompleted ? "completed" : record.isUpcoming ? "coming-soon" : record.isActive ? "countdown" : "closed"
    readonly property string time: Format.readable(countdown.left, 1, Format.Hours | Format.Minutes)
    readonly property string words: record.isUpcoming ? Tr.text("symbols.starts_in", {date: Format.date(record.start)})
        : record.isCompleted && !record.isActive ? Tr.text("symbols.completed")
        : record.isClosed ? Tr.text("symbols.closed")
        : !countdown.running ? Tr.text("symbols.only_packs")
        : Tr.text(record.isActive ? "symbols.ends_in" : "symbols.closes_in", {time: time})

    signal clicked

    look: ""
    implicitWidth: 200
    implicitHeight: 268
    onTapped: {
        if (pulse.running)
            return;
        pulse.start();
        clicked();
    }

    Accessible.role: Accessible.Button
    Accessible.name: record.title
    Accessible.onPressAction: cover.click()

    Countdown { id: countdown; until: cover.record.until }
    SequentialAnimation {
        id: pulse
        NumberAnimation { target: body; property: "scale"; to: 1.12; duration: 100; easing.type: Easing.OutQuad }
        NumberAnimation { target: body; property: "scale"; to: 1; duration: 100; easing.type: Easing.InQuad }
    }
    Item {
        id: body
        width: 200
        height: 268
        scale: cover.width / 200
        transformOrigin: Item.TopLeft

        SkinableImage { x: -12; y: -8; address: "symbols/book" }
        SkinableImage {
            visible: !picture.ready
            address: visible ? "symbols/book front" : ""

            Caption { x: 36; y: 20; width: 136; text: cover.record.title; size: 24; family: Theme.font.display; color: cover.colors.main }
        }
        RemoteImage { id: picture; width: 186; height: 252; url: cover.record.coverUrl; fills: true; radius: 12 }
        SkinableImage {
            address: cover.record.isUpcoming ? "symbols/book shade" : ""

            SkinableImage { x: 64; y: 84; width: 74; height: 74; address: cover.record.isUpcoming ? "icons/lock" : "" }
        }
        SkinableImage {
            visible: cover.ribbon
            x: -12
            y: 184
            address: "symbols/main/symbols-tab-" + cover.state_

            Caption { x: 18; y: 5; width: 188; height: 28; text: cover.words; size: 19; family: Theme.font.text; color: cover.colors.main }
        }
        Plate {
            visible: !cover.record.isUpcoming
            look: "pill"
            x: 100 - width / 2
            y: 227
            width: count.implicitWidth + 26
            height: 29

            Caption { id: count; anchors.centerIn: parent; text: cover.record.countText; size: 20; family: Theme.font.display; color: Ink.main }
        }
        Tick { visible: cover.badges && cover.record.isCompleted; x: 164; y: -12; width: 44; height: 44 }
        Badge {
            x: -8
            y: -10
            size: 18
            visible: cover.badges && text !== ""
            kind: cover.record.hasNewCards ? Badge.New : Badge.Best
            text: cover.record.hasNewCards ? Theme.buttonText(Tr.text("symbols.new")) : cover.record.hasHighBetSizeCards ? Theme.buttonText(Tr.text("symbols.better")) : ""
        }
        Badge {
            x: -8
            y: 148
            size: 18
            visible: cover.badges && cover.record.hasNewCards && cover.record.hasHighBetSizeCards
            kind: Badge.Best
            text: Theme.buttonText(Tr.text("symbols.better"))
        }
    }
}
