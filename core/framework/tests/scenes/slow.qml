import QtQuick
import Casino.Framework

Scene {
    readonly property int doubled: parameter.amount * 2
    exitAnimation: NumberAnimation { property: "opacity"; to: 0; duration: 50 }
}
