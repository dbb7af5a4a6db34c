pragma ComponentBehavior: Bound

import QtQuick
import Casino.Profile
import Casino.Ui

/// What there is to choose from, four in a row.
Item {
    id: rack

    property alias items: cells.records
    property string world: "room"
    property string chosenText: "profile.worn"
    /// Room above the first row, which scrolls away.
    property real headroom: 0
    readonly property bool atTop: grid.contentY - grid.originY < 24 - grid.topMargin

    signal tapped(string key)

    /// For another list.
    function begin() {
        grid.cancelFlick();
        grid.forceLayout();
        grid.contentY = grid.originY - grid.topMargin;
        appear.restart();
    }

    clip: true

    GridView {
        id: grid
        x: Theme.space.inner
        width: rack.width - 2 * x + Theme.space.tile
        height: rack.height
        topMargin: rack.headroom + 10
        cellWidth: Math.floor(width / 4)
        cellHeight: cellWidth + 5
        boundsBehavior: Flickable.StopAtBounds
        model: RecordModel { id: cells; key: "key" }
        delegate: RackCell {
            width: grid.cellWidth - Theme.space.tile
            height: grid.cellHeight - Theme.space.tile
            world: rack.world
            chosenText: rack.chosenText
            onTapped: rack.tapped(record.key)
        }

        NumberAnimation on opacity { id: appear; running: false; from: 0; to: 1; duration: Theme.motion.hide }
    }
    ScrollMark { list: grid; x: rack.width - grid.x - 11 }
    Column {
        visible: cells.count === 0
        anchors.centerIn: parent
        width: rack.width * 0.7
        spacing: Theme.space.tile

        SkinableImage { address: "common/empty"; width: parent.width; height: 140 }
        Paragraph { width: parent.width; text: Tr.text("profile.nothing_shown"); horizontalAlignment: Text.AlignHCenter }
    }
}
