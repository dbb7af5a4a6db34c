pragma ComponentBehavior: Bound

import QtQuick
import Casino.GameList
import Casino.Ui

/// A list of games that scrolls sideways as one long row, or down in blocks.
Flickable {
    id: view

    property alias categories: list.categories
    property alias arrangement: list.arrangement
    property alias leastIcon: list.leastIcon
    /// So many icons stand side by side; 0: as many as there is room for.
    property alias perRow: list.perRow
    property alias titles: list.titles
    /// Long categories show their first games only, until the player opens them.
    property alias closes: list.closes
    /// Room before the first game, and behind the last.
    property real inset: Theme.space.edge + Stage.notch
    /// Stands above the first block and scrolls with it.
    property alias lead: lead.data
    /// Taken by a bar that lies over the top.
    property real covered: 0
    readonly property bool isLeadInView: contentY + covered < list.origin - view.gap

    readonly property bool sideways: list.arrangement === GameList.Row
    /// A row of few games stands in the middle.
    readonly property real start: list.length > 0 ? Math.max(inset, (width - list.length) / 2) : inset

    function follow() {
        list.position = sideways ? contentX : contentY;
    }
    function scrollToStart() {
        glide.go(list.origin - lead.height, 1000);
    }
    function closeAll() {
        list.closeAll();
    }
    function scrollToCategory(category: string, duration: int) {
        const position = list.positionOf(category);
        if (!isNaN(position))
            glide.go(position - covered, duration);
    }

    function jumpToStart() {
        glide.go(list.origin - lead.height, 0);
        glide.complete();
    }
    /// The icons at the top of a list that scrolls down.
    function firstIcons(most: int): var {
        const icons = [];
        for (let row = 0; row < groups.count && icons.length < most; ++row) {
            const group = groups.itemAt(row);
            for (let i = 0; i < list.perRow && icons.length < most; ++i) {
                if (group?.shown && group.cell.games[i])
                    icons.push(group.wideIcons.itemAt(i));
            }
        }
        return icons;
    }

    flickableDirection: sideways ? Flickable.HorizontalFlick : Flickable.VerticalFlick
    flickDeceleration: 2500
    maximumFlickVelocity: 9000
    leftMargin: sideways ? start - list.origin : 0
    rightMargin: sideways ? inset : 0
    topMargin: sideways ? 0 : lead.height - list.origin
    contentWidth: sideways ? list.origin + list.length : width
    contentHeight: sideways ? height : list.origin + list.length
    onMovementStarted: glide.stop()
    // No binding: the view may move again while the list still follows.
    onContentXChanged: follow()
    onContentYChanged: follow()
    onSidewaysChanged: follow()
    Component.onCompleted: follow()

    GameList {
        id: list
        extent: view.sideways ? view.width : view.height
        across: view.sideways ? view.height : view.width - 2 * view.inset
    }
    // A wheel that turns up and down moves a row, too.
    WheelHandler {
        enabled: view.sideways
        target: null
        onWheel: event => glide.go(glide.goal + view.inset - event.angleDelta.y * 2, 250)
    }
    NumberAnimation {
        id: glide

        /// Where it leads, or the list stands.
        readonly property real goal: running ? to : view.sideways ? view.contentX : view.contentY

        function go(position: real, time: int) {
            const first = view.sideways ? -view.leftMargin : -view.topMargin;
            const last = view.sideways ? view.contentWidth + view.rightMargin - view.width : view.contentHeight - view.height;
            const place = view.sideways ? position - view.inset : position;
            view.cancelFlick();
            stop();
            to = Math.max(first, Math.min(place, last));
            duration = time;
            start();
        }

        target: view
        property: view.sideways ? "contentX" : "contentY"
        easing.type: Easing.InOutQuad
    }
    Column {
        id: lead

        property real before: 0

        x: view.inset
        y: list.origin - height
        width: view.width - 2 * x
        opacity: view.contentY < list.origin ? 1 : 0 // what is scrolled away isn't drawn; hidden, it had no height
        // A teaser that comes late mustn't hide under the bar of a list that stands at its start.
        onHeightChanged: {
            if (!view.sideways && !view.moving && view.contentY <= list.origin - before + 1)
                view.contentY = list.origin - height;
            before = height;
        }
    }
    Repeater {
        model: list.headers

        CategoryHeader {
            required property gameListCell cell
            required property bool shown

            readonly property real start: list.origin + cell.position
            readonly property real last: start + cell.size - width

            visible: shown
            category: cell.category
            customView: cell.customView
            // A heading stays in view as long as its games do.
            x: view.sideways ? Math.max(start, Math.min(last, view.contentX + view.inset)) : view.inset
            y: view.sideways ? 0 : start + cell.size - height - 6
            width: view.sideways ? Math.min(implicitWidth, cell.size) : implicitWidth
        }
    }
    Repeater {
        id: groups
        model: list.icons

        Item {
            id: group

            required property gameListCell cell
            required property bool shown

            visible: shown
            x: view.sideways ? list.origin + cell.position : view.inset
            y: view.sideways ? view.rowTop : list.origin + cell.position

            Repeater {
                model: list.wide ? null : list.perRow

                GameIcon {
                    required property int index
                    width: list.icon.width
                    height: list.icon.height
                    y: index * (height + view.gap)
                    patience: view.patience
                    category: group.cell.category
                    game: group.cell.games[index] ?? ""
                }
            }
            readonly property alias wideIcons: wide

            Repeater {
                id: wide
                model: list.wide ? list.perRow : null

                WideGameIcon {
                    required property int index
                    width: list.icon.width
                    height: list.icon.height
                    x: view.sideways ? 0 : index * (width + view.gap)
                    y: view.sideways ? index * (height + view.gap) : 0
                    patience: view.patience
                    category: group.cell.category
                    game: group.cell.games[index] ?? ""
                }
            }
        }
    }
    Repeater {
        model: list.towers

        GameTower {
            required property gameListCell cell
            required property bool shown

            visible: shown
            x: list.origin + cell.position
            y: view.rowTop
            width: cell.size
            height: view.rowHeight
            patience: view.patience
            category: cell.category
            game: cell.games[0] ?? ""
        }
    }
    Repeater {
        model: view.sideways ? list.toggles : null

        ToggleTile {
            patience: view.patience
            x: list.origin + cell.position
            y: view.rowTop
            width: cell.size
            height: view.rowHeight
            onClicked: view.toggle(cell.category, cell.open)
        }
    }
    Repeater {
        model: view.sideways ? null : list.toggles

        TogglePill {
            required property gameListCell cell
            required property bool shown

            visible: shown
            open: cell.open
            more: cell.more
            x: view.width - width - view.inset
            y: list.origin + cell.position + (cell.size - height) / 2
            onClicked: view.toggle(cell.category, cell.open)
        }
    }

    /// What only flies past isn't loaded.
    readonly property int patience: list.moving ? 100 : 0
    readonly property real gap: Theme.space.tile
    readonly property real rowTop: 40
    readonly property real rowHeight: list.perRow * (list.icon.height + gap) - gap

    function toggle(category: string, wasOpen: bool) {
        list.toggle(category);
        if (wasOpen)
            scrollToCategory(category, 500);
    }
}
