pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The views that features have put at a place, in their order. It stands in a Row, Column, Flow or Grid.
///
///     Row { Place { name: "profile tiles"; given: ({userId: scene.userId}) } }
Repeater {
    id: place

    property alias name: views.place
    /// The id of the one view that is wanted.
    property alias only: views.only
    /// What the screen tells its views: each takes those that it has a property for.
    property var given: ({})
    /// The room of a view; without one it has its own size.
    property real viewWidth: 0
    property real viewHeight: 0

    model: PlaceModel { id: views }

    Loader {
        id: loader

        required property placedView record
        readonly property var values: Object.assign({}, place.given, record.parameters)

        function tell() {
            for (const name in values) {
                if (item && name in item)
                    item[name] = values[name];
            }
        }

        width: place.viewWidth > 0 ? place.viewWidth : undefined
        height: place.viewHeight > 0 ? place.viewHeight : undefined
        onValuesChanged: tell()
        onLoaded: tell()
        Component.onCompleted: setSource(ScenesManager.viewAt(record.view), record.parameters)
    }
}
