import QtQuick
import Casino.Ui

/// The top bar of a highroller ends in gold.
Item {
    Rectangle {
        y: parent.height - 3
        width: parent.width
        height: 4
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: AssetManager.palette("highroller").trimEdge }
            GradientStop { position: 0.3; color: AssetManager.palette("highroller").trim }
            GradientStop { position: 0.5; color: AssetManager.palette("highroller").trimLight }
            GradientStop { position: 0.7; color: AssetManager.palette("highroller").trim }
            GradientStop { position: 1; color: AssetManager.palette("highroller").trimEdge }
        }
    }
}
