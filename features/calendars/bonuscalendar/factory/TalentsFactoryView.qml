pragma ComponentBehavior: Bound

import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// The factory at work: it makes trophies, stores them, and grows with the player's play.
Plate {
    id: view

    readonly property bool asleep: BonusFactory.full || !BonusFactory.runs

    component Gear: SkinableImage {
        id: gear
        property int turn: 4000
        property bool back: false
        address: "dailybonuscalendar/factory/gear"

        RotationAnimator on rotation {
            from: gear.back ? 360 : 0
            to: gear.back ? 0 : 360
            duration: gear.turn
            loops: Animation.Infinite
            running: !view.asleep && view.visible
        }
    }

    look: "on art" // for the colours of its texts

    SkinableImage {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 1680
        height: 720
        address: "dailybonuscalendar/factory/backdrop"
    }
    Connections {
        target: BonusFactory
        function onCollected(trophies) {
            stream.spawnCount = Math.min(24, trophies);
            stream.play();
            Sounds.playOneShot("dailybonuscalendardefault/sounds/openday01");
        }
    }
    Row {
        id: machines
        anchors.horizontalCenter: parent.horizontalCenter
        y: 96
        spacing: 34
        transformOrigin: Item.Top
        scale: Math.min(1, (view.width - 40) / width)

        Machine {
            id: production
            kind: "production"
            type: BonusCalendar.Production
            level: BonusFactory.productionLevel
            title: Tr.text("dbc_default.production")
            progress: BonusFactory.runs ? BonusFactory.full ? 1 : BonusFactory.progress : -1
            line: BonusFactory.full ? Tr.text("dbc_default.storage_full")
                : BonusFactory.runs ? Tr.text("dbc_default.ready_in", {time: BonusFactory.readyIn}) : Tr.text("dbc_default.standing")

            Gear { x: 46; y: 128; width: 86; height: 86 }
            Gear { x: 114; y: 164; width: 72; height: 72; back: true; turn: 3300 }
            SkinableImage {
                visible: BonusFactory.runs
                x: 150 + 150 * BonusFactory.progress
                y: 262 - height
                width: 24 + 44 * BonusFactory.progress
                height: width
                address: "icons/trophy"

                Behavior on x { NumberAnimation { duration: 900 } }
            }
            Headline {
                visible: view.asleep
                x: 190
                y: 60
                text: "Zzz"
                color: Ink.value
                font.pixelSize: Theme.size.popup

                SequentialAnimation on opacity {
                    running: view.asleep && view.visible
                    loops: Animation.Infinite
                    OpacityAnimator { to: 0.3; duration: 900 }
                    OpacityAnimator { to: 1; duration: 900 }
                }
            }
        }
        Machine {
            id: storage
            kind: "storage"
            type: BonusCalendar.Storage
            level: BonusFactory.storageLevel
            title: Tr.text("dbc_default.storage")
            line: BonusFactory.storedText + "\u00A0" + Markup.icon("trophy")

            Repeater {
                id: shelves

                // Two shelves hold all of it, however much that is.
                readonly property int places: Math.max(1, Math.min(14, BonusFactory.capacity))
                readonly property int row: Math.ceil(places / 2)
                readonly property int taken: Math.ceil(BonusFactory.stored * places / Math.max(1, BonusFactory.capacity))

                model: 14

                SkinableImage {
                    id: trophy
                    required property int index
                    visible: index < shelves.taken
                    x: 44 + (index % shelves.row + 0.5) * 272 / shelves.row - width / 2
                    y: 100 + Math.floor(index / shelves.row) * 116
                    width: 48
                    height: 48
                    address: "icons/trophy"

                    ScaleAnimator { target: trophy; running: trophy.visible; from: 0; to: 1; duration: 300; easing.type: Easing.OutBack }
                }
            }
        }
        Machine {
            id: casino
            kind: "casino"
            type: BonusCalendar.Collection
            level: BonusFactory.collectionLevel
            title: Tr.text("dbc_default.collection")
            progress: DailyBonusCalendar.levelProgress
            line: Math.floor(DailyBonusCalendar.levelProgress * 100 + 0.001) + "%"

            Repeater {
                model: ["icons/cherries", BonusLook.picture("images/currency/currency_icon"), "icons/gem"]

                SkinableImage {
                    required property string modelData
                    required property int index
                    x: 78 + index * 72
                    y: 146
                    width: 60
                    height: 60
                    address: modelData
                }
            }
        }
    }
    DefaultButton {
        id: collect
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.space.edge }
        width: 340
        hero: true
        disabled: BonusFactory.stored === 0
        text: Tr.text("dbc_default.collect")
        follows: BonusFactory.collecting
        onClicked: BonusFactory.collect()
    }
    ParticleFlight {
        id: stream
        anchors.fill: parent
        points: [Qt.point(view.width / 2, 330), Qt.point(view.width / 2 - 120, 60), Qt.point(330 + Stage.notch, 40)]
        pictures: ["icons/trophy"]
        size: 46
        interval: 60
        shortest: 600
        longest: 800
        scales: [1, 1.2, 0.6]
    }
}
