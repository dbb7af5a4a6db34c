import QtQuick
import Casino.Cards
import Casino.Ui

/// Lies across the cover of a book on the shelf, and tells when it starts, ends or closes.
SkinableImage {
    id: ribbon

    property cardBook record
    readonly property var colors: AssetManager.palette("symbols")
    /// What it pays for being full waits until it closes.
    readonly property bool waits: record.isExpired && !record.isCollected && countdown.running
    readonly property string kind: record.isCompleted ? "completed"
        : record.isUpcoming ? "coming-soon"
        : record.isActive ? "countdown"
        : "closed"
    readonly property string time: Format.readable(countdown.left, 1)

    x: -12
    y: 184
    address: "symbols/main/symbols-tab-" + kind

    Countdown { id: countdown; until: ribbon.record.until }
    Caption {
        x: 18
        y: 5
        width: 188
        height: 28
        text: ribbon.record.isUpcoming ? Tr.text("symbols.starts_in", {date: Format.date(ribbon.record.start)})
            : ribbon.record.isCompleted && !ribbon.record.isActive && !ribbon.waits ? Tr.text("symbols.completed")
            : ribbon.record.isClosed ? Tr.text("symbols.closed")
            : !countdown.running ? Tr.text("symbols.only_packs")
            : Tr.text(ribbon.record.isActive ? "symbols.ends_in" : "symbols.closes_in", {time: ribbon.time})
        size: 19
        family: Theme.font.text
        color: ribbon.colors.main
    }
}
