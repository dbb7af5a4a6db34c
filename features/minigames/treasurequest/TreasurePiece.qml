import QtQuick
import Casino.TreasureQuest
import Casino.Ui

/// The player's picture on a pin. It hops from field to field, and squashes as it lands.
Item {
    id: piece

    /// The field it stands on or jumps to.
    property int field: 0
    property var way: []
    property int step: 0
    property real lift: 0

    signal landed(int field)
    signal arrived

    function standOn(wanted: int) {
        jump.stop();
        field = wanted;
        x = TreasureQuest.field(field).place.x;
        y = TreasureQuest.field(field).place.y;
        lift = 0;
    }
    function walk(fields: var) {
        way = fields;
        step = 0;
        next();
    }
    function next() {
        if (step >= way.length) {
            arrived();
            return;
        }
        const far = Math.abs(way[step] - field) > 1;
        field = way[step];
        const goal = TreasureQuest.field(field).place;
        along.to = goal.x;
        across.to = goal.y;
        along.duration = far ? 620 : 240;
        rise.to = far ? 70 : 34;
        jump.restart();
    }

    z: 1

    Item {
        id: body
        x: -40
        y: -100 - piece.lift
        width: 80
        height: 104
        transformOrigin: Item.Bottom

        Accessible.role: Accessible.StaticText
        Accessible.name: Tr.text("treasurequest.piece", {field: piece.field})

        SkinableImage { anchors.fill: parent; address: "treasurequest/pin" }
        Avatar { own: true; x: 8; y: 8; width: 64 }
    }
    ParallelAnimation {
        id: jump
        onFinished: {
            squash.restart();
            ++piece.step;
            piece.landed(piece.field);
            piece.next();
        }

        NumberAnimation { id: along; target: piece; property: "x"; easing.type: Easing.InOutQuad }
        NumberAnimation { id: across; target: piece; property: "y"; duration: along.duration; easing.type: Easing.InOutQuad }
        SequentialAnimation {
            NumberAnimation { id: rise; target: piece; property: "lift"; duration: along.duration / 2; easing.type: Easing.OutQuad }
            NumberAnimation { target: piece; property: "lift"; to: 0; duration: along.duration / 2; easing.type: Easing.InQuad }
        }
    }
    NumberAnimation {
        id: squash
        target: body
        property: "scale"
        from: 0.86
        to: 1
        duration: 180
        easing.type: Easing.OutBack
    }
}
