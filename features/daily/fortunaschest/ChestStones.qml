pragma ComponentBehavior: Bound

import QtQuick
import Casino.FortunasChest
import Casino.Ui

/// A stone for each task. It lights up when its task is done.
Row {
    id: stones

    property real size: 80

    Repeater {
        model: FortunasChest.chest.completedTasksOrdered

        Item {
            id: place

            required property bool modelData
            required property int index

            width: stones.size
            height: stones.size

            SkinableImage { anchors.fill: parent; address: "fortunachest/stone 0" }
            SkinableImage {
                anchors.centerIn: parent
                width: parent.width * 1.75
                height: width
                address: "fortunachest/stone 1"
                opacity: place.modelData ? 1 : 0
                scale: place.modelData ? 1 : 1.6

                Behavior on opacity { NumberAnimation { duration: 400 } }
                Behavior on scale { NumberAnimation { duration: 500; easing.type: Easing.OutBack } }
            }
        }
    }
}
