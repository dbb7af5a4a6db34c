import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// A paper ticket, or the place for one.
SkinableImage {
    id: slot

    property bonusTicket ticket
    readonly property bool filled: ticket.symbols.length > 0
    readonly property bool lost: !ticket.pending && !ticket.won

    width: 300
    height: 78
    address: "dailybonuscalendar/raffle/" + (!filled ? "slot" : lost ? "ticket old" : "ticket")

    Accessible.role: Accessible.StaticText
    Accessible.name: !filled ? ""
        : Tr.text(ticket.pending ? "dbc_default.ticket" : ticket.won ? "dbc_default.ticket_won" : "dbc_default.ticket_lost")

    ScaleAnimator {
        target: slot
        running: slot.filled
        alwaysRunToEnd: true
        from: 0.7
        to: 1
        duration: Theme.motion.popupIn
        easing.type: Easing.OutBack
    }
    Symbols { x: 18; y: 10; symbols: slot.ticket.symbols; lit: slot.ticket.lit }
    Tick { visible: slot.filled && slot.ticket.won; x: 250; y: 20 }
    Glyph {
        name: slot.filled && slot.lost ? "close" : ""
        x: 254
        y: 23
        width: 26
        height: 26
        color: "#8C1C30"
        thickness: 0.2
    }
}
