import Casino.FeatureBar
import Casino.Ui

/// Opens all features, where there is no bottom bar.
IconButton {
    icon: "icons/events"
    name: Tr.text("featurebar.title")
    badge: FeatureBar.hasNews ? "!" : ""
    onClicked: FeatureBar.openFromBar()
}
