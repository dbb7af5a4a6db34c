import QtQuick

/// What a feature shows of its own rewards, named by rewardLook(): over the picture, or in its place.
Item {
    property var reward
    property bool replacesPicture: false
    /// How many there are stands below it.
    property bool counted: false
}
