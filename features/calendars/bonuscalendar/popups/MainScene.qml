import QtQuick
import Casino.BonusCalendar
import Casino.DailyCommon
import Casino.TrophyShop
import Casino.Ui

/// The calendar with its three pages: the doors, the factory and the raffle.
OverlayScene {
    id: scene

    readonly property var pages: ["dbc_default.calendar", "dbc_default.factory", "dbc_default.raffle"]

    inRoom: false
    Component.onCompleted: {
        intro.start();
        DailyBonusCalendar.tryShowLastWeekReminder();
    }
    onClosing: if (calendar.unseen >= 0) DailyBonusCalendar.tellOfDay(calendar.unseen)

    ground: [
        SwitchViews {
            id: views
            width: scene.width
            height: scene.height
            initialActiveView: "calendar"

            SwitchView {
                name: "calendar"
                shift: Qt.point(0, 0)

                CalendarView { id: calendar; anchors.fill: parent; onFactoryWanted: scene.show(1) }
            }
            SwitchView {
                id: factory
                property bool visited: false
                name: "factory"
                visible: presence > 0
                shift: Qt.point(0, 0)
                onActiveChanged: visited = visited || active

                Loader { anchors.fill: parent; active: factory.visited; sourceComponent: Component { TalentsFactoryView { } } }
            }
            SwitchView {
                id: raffle
                property bool visited: false
                name: "raffle"
                visible: presence > 0
                shift: Qt.point(0, 0)
                onActiveChanged: visited = visited || active

                Loader { anchors.fill: parent; active: raffle.visited; sourceComponent: Component { RaffleView { } } }
            }
        },
        GiftWallet { id: wallet; x: (scene.width - width) / 2; y: 92; z: 2 }
    ]
    header: [
        Row {
            id: balances

            /// Room for three digits: the tabs beside it stay where they are when something is paid.
            readonly property real steady: narrow ? 140 : 180
            readonly property bool narrow: scene.width < 1060

            height: parent.height
            spacing: narrow ? 14 : 18
            opacity: calendar.busy ? 0 : 1
            enabled: !calendar.busy

            Balance {
                id: currency
                anchors.verticalCenter: parent.verticalCenter
                width: Math.max(balances.steady, implicitWidth)
                icon: BonusLook.picture("images/currency/currency_icon")
                name: Tr.text(BonusLook.textKey("currency"))
                amount: DailyBonusCalendar.currency
                canGetMore: DailyBonusCalendar.packs.length > 0
                onClicked: DailyBonusCalendar.showCurrencyShop()

                RewardPlace { width: currency.height; height: currency.height; keeps: ["dbcurrency-" + DailyBonusCalendar.theme.name] }
                CurrencyHop { target: currency }
            }
            TrophyBalance {
                anchors.verticalCenter: parent.verticalCenter
                width: Math.max(balances.steady, implicitWidth)
                canGetMore: TrophyShop.active
            }
        },
        Tabs {
            id: tabs
            x: balances.width + (balances.narrow ? 12 : 24)
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(400, parent.width - x)
            height: 56
            model: scene.pages.map(page => Tr.text(page))
            onChosen: index => scene.show(index)
        }
    ]
    tools: [
        IconButton {
            icon: BonusSounds.muted ? "dailybonuscalendar/speaker off" : "dailybonuscalendar/speaker"
            name: Tr.text(BonusSounds.muted ? "dbc_default.sound_on" : "dbc_default.sound_off")
            onClicked: BonusSounds.muted = !BonusSounds.muted
        },
        IconButton { glyph: "help"; name: Tr.text("div.help"); onClicked: DailyBonusCalendar.showHelpLayer([0, 2, 1][tabs.current]) }
    ]

    function show(page: int) {
        tabs.current = page;
        if (page === 0 && views.activeView.name === "calendar")
            calendar.showFirst();
        views.activateViewByName(["calendar", "factory", "raffle"][page]);
    }

    CalendarSound { id: sound }
    Timer { id: intro; interval: 200; onTriggered: sound.playIntro() }
    Connections {
        target: DailyBonusCalendar
        function onDayCollected() {
            wallet.show();
        }
    }
}
