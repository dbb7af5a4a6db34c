import QtQuick
import Casino.Framework

Scene {
    Component.onCompleted: closeScene()
}
