import QtQuick
import Casino.Ui

/// The top bar of a highroller ends in gold.
Item {
    id: trim

    readonly property var colors: AssetManager.palette("highroller")

    Rectangle {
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
