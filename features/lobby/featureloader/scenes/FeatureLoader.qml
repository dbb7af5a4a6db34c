import QtQuick
import Casino.Ui
import Casino.FeatureLoader

/// A large download under way.
PopupScene {
    title: Tr.text("featureloader.title")

    Label {
        width: parent.width
        visible: text !== ""
        text: FeatureLoader.names
        color: Ink.soft
    }
    ProgressBar {
        width: parent.width
        height: 26
        progress: FeatureLoader.progress
        progressText: FeatureLoader.percentText
        moveSpeed: 0.2
    }
    Label {
        width: parent.width
        text: FeatureLoader.megabytesText
    }
    Paragraph {
        width: parent.width
        visible: FeatureLoader.failed
        text: Tr.text("featureloader.failed")
    }
}
