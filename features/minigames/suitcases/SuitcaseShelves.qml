pragma ComponentBehavior: Bound

import QtQuick
import Casino.Suitcases
import Casino.Ui

/// The closed suitcases on three shelves, the own one in its spotlight, and what is to be done next.
SwitchView {
    id: shelves

    required property richSpoilsData game
    /// The suitcase that was tapped, until the answer comes.
    property Suitcase asked
    /// The one that the answer was for: it has left its shelf.
    property Suitcase taken
    property bool busy: false
    /// Another one at each visit, so that no place can be remembered.
    readonly property var order: RichSpoils.shuffled(count)
    readonly property int count: game.max
    readonly property int perRow: Math.ceil(game.max / 3)
    readonly property real pitch: Math.min(168, 640 / Math.max(1, perRow))

    signal chosen(Suitcase suitcase)
    signal sounded(string name)

    function placeOf(position: int): point {
        const row = Math.floor(position / perRow);
        const inRow = Math.min(perRow, game.max - row * perRow);
        return Qt.point(618 + (position % perRow - (inRow - 1) / 2) * pitch, [248, 398, 548][row]);
    }
    /// The suitcase travels to its stand: first aside, then down or up.
    function keep(suitcase: Suitcase) {
        traveller.number = suitcase.number;
        traveller.x = suitcase.x;
        traveller.y = suitcase.y;
        aside.duration = 1.1 * Math.abs(suitcase.x - own.x);
        along.duration = 200 + 1.6 * Math.abs(suitcase.y - own.y);
        travel.restart();
    }

    signal kept

    name: "collect"
    shift: Qt.point(0, 0)
    onEntryAnimationFinished: {
        for (let i = 0; i < cases.count; ++i)
            (cases.itemAt(i) as Suitcase).fall();
        idle.interval = 1100;
        idle.restart();
    }
    onDeactivated: {
        for (let i = 0; i < cases.count; ++i)
            (cases.itemAt(i) as Suitcase).hide();
    }

    Repeater {
        id: cases
        model: shelves.order

        Suitcase {
            required property int index
            required property int modelData

            number: modelData
            place: shelves.placeOf(index)
            size: Math.min(1, shelves.pitch / 150)
            there: shelves.game.isPickable(number) && shelves.taken !== this
            asked: shelves.asked === this
            interactable: !shelves.busy
            onClicked: shelves.chosen(this)
            onLanded: shelves.sounded("case_drop" + (1 + Math.floor(Math.random() * 3)))
        }
    }
    Timer {
        id: idle
        running: shelves.active && !shelves.busy && attention.paid
        repeat: true
        onTriggered: {
            interval = 6000;
            for (let i = 0; i < cases.count; ++i)
                (cases.itemAt(i) as Suitcase).glow((i % shelves.perRow + Math.floor(i / shelves.perRow)) * 110);
        }
    }
    Attention { id: attention }

    SkinableImage { x: 9; y: 568; address: "richspoils/stand" }
    Caption { x: 44; y: 636; width: 180; height: 36; text: Tr.text("richspoils.your_suitcase"); size: 24 }
    OwnSuitcase {
        id: own
        x: 38
        y: 430
        number: shelves.game.locked
        visible: number >= 0 && !travel.running
    }
    OwnSuitcase { id: traveller; visible: travel.running; locked: false }
    SequentialAnimation {
        id: travel
        onFinished: {
            shelves.sounded("case_drop1");
            shelves.kept();
        }

        NumberAnimation { id: aside; target: traveller; property: "x"; to: own.x; easing.type: Easing.InOutQuad }
        NumberAnimation { id: along; target: traveller; property: "y"; to: own.y; easing.type: Easing.InQuad }
    }

    Plate {
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.horizontalCenterOffset: -22
        y: 642
        width: 440
        height: 58
        look: "pill plain"

        Caption {
            id: round
            x: 18
            width: 120
            height: parent.height
            text: Tr.text("richspoils.round", {amount: shelves.game.round})
            size: 22
            color: Ink.soft
        }
        Rectangle { x: 146; y: 15; width: 2; height: 28; color: Theme.color.line }
        Caption {
            id: task
            x: 158
            width: 264
            height: parent.height
            text: shelves.game.locked < 0 ? Tr.text("richspoils.lock") : Tr.text("richspoils.pick", {amount: shelves.game.needed})
            size: 29
            onTextChanged: pop.restart()

            NumberAnimation {
                id: pop
                target: task
                property: "scale"
                from: 1.3
                to: 1
                duration: 320
                easing.type: Easing.OutBack
            }
        }
    }
}
