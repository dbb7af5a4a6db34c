import QtQuick
import Casino.Framework

Scene {
    exitAnimation: NumberAnimation { property: "opacity"; to: 0; duration: 50; loops: Animation.Infinite }
}
