import QtQuick
import Casino.Framework
import Casino.Ui

/// What stands above the games of a lobby that scrolls down: the great event, if there is one, and the features.
Column {
    id: lead

    readonly property bool hasFeatures: features.count > 0

    spacing: Theme.space.tile
    topPadding: Theme.measure.topBar + Theme.space.tile

    TeaserList {
        type: TeaserType.Big
        orientation: ListView.Horizontal
        visible: count > 0
        slot: Qt.size(lead.width, Math.min(184, Math.round(lead.width * 0.15)))
        width: lead.width
        snapMode: ListView.SnapToItem
    }
    TeaserRow {
        id: features
        visible: count > 0
        width: lead.width
    }
}
