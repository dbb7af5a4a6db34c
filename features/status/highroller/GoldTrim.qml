pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The top bar of a highroller ends in gold: in a line, or along the scallops of a skin's awning.
Item {
    id: trim

    readonly property var colors: AssetManager.palette("highroller")
    readonly property bool scalloped: AssetManager.doesAddressableExist("highroller/hem")

    Repeater {
        model: trim.scalloped ? Math.ceil(trim.width / 40) : 0

        SkinableImage { required property int index; x: 40 * index - 4; y: 57; address: "highroller/hem" }
    }
    Rectangle {
        visible: !trim.scalloped
        y: parent.height - 3
        width: parent.width
        height: 4
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: trim.colors.trimEdge }
            GradientStop { position: 0.3; color: trim.colors.trim }
            GradientStop { position: 0.5; color: trim.colors.trimLight }
            GradientStop { position: 0.7; color: trim.colors.trim }
            GradientStop { position: 1; color: trim.colors.trimEdge }
        }
    }
}
