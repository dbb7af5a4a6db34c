pragma ComponentBehavior: Bound

import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// The raffle's stage: the prize of the chosen draw, the player's tickets, and what became of them.
Plate {
    id: view

    readonly property bonusDraw draw: BonusRaffle.selected
    readonly property bool narrow: width < 1180

    look: "on world" // for the colours of its texts

    SkinableImage {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 1680
        height: 720
        address: "dailybonuscalendar/raffle/stage"
    }
    EmptyState {
        visible: BonusRaffle.draws.length === 0
        anchors.centerIn: parent
        width: 520
        icon: "dailybonuscalendar/ticket"
        title: Tr.text("dbc_default.no_draws")
    }
    DaySelection { id: days; x: view.width * 0.2; y: 96; width: view.width * 0.6 }
    Item {
        id: prize
        visible: view.draw.slug !== ""
        x: Theme.space.edge + Stage.notch
        y: 92
        width: view.narrow ? 300 : 380
        height: view.height - y

        SkinableImage {
            visible: view.draw.prizePicture !== ""
            x: (prize.width - 420) / 2
            y: 8
            address: "dailybonuscalendar/raffle/spotlight"
        }
        SkinableImage {
            id: thing
            visible: address !== ""
            anchors.horizontalCenter: parent.horizontalCenter
            y: 206
            width: 210
            height: 210
            address: view.draw.prizePicture

            SequentialAnimation {
                running: view.visible
                loops: 8 // then it rests
                YAnimator { target: thing; to: 196; duration: 1400; easing.type: Easing.InOutSine }
                YAnimator { target: thing; to: 206; duration: 1400; easing.type: Easing.InOutSine }
            }
        }
        EmptyState {
            visible: view.draw.prizePicture === ""
            anchors.horizontalCenter: parent.horizontalCenter
            y: 180
            width: prize.width
            icon: "dailybonuscalendar/ticket"
            title: Tr.text("dbc_default.no_prize")
        }
        Column {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 506
            width: prize.width
            spacing: 6

            Headline {
                width: parent.width
                text: view.draw.prizeTitle
                font.pixelSize: Theme.size.popup
                horizontalAlignment: Text.AlignHCenter
            }
            Row {
                visible: view.draw.prizeChips !== ""
                anchors.horizontalCenter: parent.horizontalCenter

                CurrencyTag { icon: "icons/chips"; text: view.draw.prizeChips }
            }
        }
    }
    Item {
        id: tickets
        visible: prize.visible
        x: prize.x + prize.width + Theme.space.group
        y: 196
        width: (view.draw.upcoming ? view.width - Theme.space.edge - Stage.notch : winners.x - Theme.space.card) - x
        height: view.height - y

        Row {
            id: result
            x: Math.max(0, Math.min(slots.x, tickets.width - width))
            spacing: Theme.space.card

            Headline {
                height: 60
                width: Math.min(implicitWidth, tickets.width - (drawn.visible ? drawn.width + 16 : 0))
                verticalAlignment: Text.AlignVCenter
                text: view.draw.upcoming ? Tr.text("dbc_default.draw_at", {date: view.draw.date, time: view.draw.time})
                    : Tr.text(view.draw.drawn.length > 0 ? "dbc_default.drawn" : "dbc_default.drawing")
                font.pixelSize: Theme.size.section
                wrapMode: Text.NoWrap
            }
            Symbols { id: drawn; visible: !view.draw.upcoming; symbols: view.draw.drawn; lit: 4; size: 60 }
        }
        Flickable {
            id: sheet
            y: 66
            width: tickets.width
            height: (buy.visible ? buy.y - 12 : tickets.height - Theme.space.edge) - y
            contentHeight: slots.height * slots.scale
            interactive: contentHeight > height + 1
            clip: interactive
            boundsBehavior: Flickable.StopAtBounds

            Item {
                id: slots

                readonly property int count: view.draw.tickets.length
                readonly property int columns: sheet.width >= 760 ? 3 : sheet.width >= 470 ? 2 : 1
                /// Ten in rows of three would leave one alone: like bricks, three and two take turns.
                readonly property bool bricks: columns === 3 && count % 5 === 0

                function placeOf(index: int): point {
                    const pair = Math.floor(index / 5);
                    const low = index % 5 > 2;
                    return bricks ? Qt.point((index % 5 - (low ? 2.5 : 0)) * 308, (2 * pair + (low ? 1 : 0)) * 86)
                        : Qt.point(index % columns * 308, Math.floor(index / columns) * 86);
                }

                x: (sheet.width - width * scale) / 2
                width: columns * 308 - 8
                height: (bricks ? count / 2.5 : Math.ceil(count / columns)) * 86
                transformOrigin: Item.TopLeft
                scale: Math.min(1.1, sheet.width / width, Math.max(0.8, sheet.height / Math.max(1, height)))

                Repeater {
                    model: RecordModel { records: view.draw.tickets }

                    TicketSlot {
                        required property bonusTicket record
                        required property int index

                        x: slots.placeOf(index).x
                        y: slots.placeOf(index).y
                        ticket: record
                    }
                }
            }
        }
        DefaultButton {
            id: buy
            visible: view.draw.forSale
            x: (tickets.width - width) / 2
            y: tickets.height - height - Theme.space.edge
            width: 340
            hero: true
            icon: BonusLook.picture("images/currency/currency_icon")
            text: Tr.text("dbc_default.buy_ticket", {amount: view.draw.price})
            onClicked: DailyBonusCalendar.showBuyTicketConfirm(view.draw.slug)
        }
    }
    Plate {
        id: winners
        look: "panel"
        visible: prize.visible && !view.draw.upcoming
        x: view.width - width - Theme.space.edge - Stage.notch
        y: 196
        width: view.narrow ? 220 : 260
        height: view.height - y - Theme.space.edge

        Headline { x: 16; y: 12; width: parent.width - 32; text: Tr.text("dbc_default.winners"); font.pixelSize: Theme.size.section }
        ListView {
            x: 12
            y: 52
            width: parent.width - 24
            height: parent.height - y - 10
            clip: true
            spacing: 6
            boundsBehavior: Flickable.StopAtBounds
            model: RecordModel { records: view.draw.winners }
            delegate: Item {
                id: winner
                required property bonusWinner record
                width: ListView.view.width
                height: 54

                AvatarDisc { width: 50; player: winner.record.player }
                NameLabel {
                    x: 60
                    width: parent.width - x
                    height: parent.height
                    text: winner.record.name
                    verticalAlignment: Text.AlignVCenter
                }
            }
        }
        Label {
            visible: view.draw.winners.length === 0
            x: 16
            y: 60
            width: parent.width - 32
            text: Tr.text("dbc_default.no_winners")
        }
    }
}
