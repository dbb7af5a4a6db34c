import QtQuick
import Casino.Profile

/// For a feature whose parameters say all, and whose main scene a tap opens.
ProfileFeature {
    property string feature

    onOpenFeature: Profile.openFeature(feature)
}
