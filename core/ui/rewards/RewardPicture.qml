import QtQuick
import Casino.Ui

/// What a reward looks like: its picture, or what its feature shows over it or in its place.
Item {
    id: picture

    property var reward
    /// There is room for a large view, which also says how much there is.
    property bool roomy: false
    /// How many there are stands below it.
    property bool counted: false
    readonly property bool saysAll: roomy && view !== null && reward.bigView !== ""
    readonly property RewardView view: loader.item as RewardView

    SkinableImage {
        anchors.fill: parent
        address: picture.reward?.image ?? ""
        visible: !picture.saysAll && !(picture.view?.replacesPicture ?? false)
    }
    Loader {
        id: loader
        anchors.fill: parent
        source: picture.reward ? ScenesManager.viewAt(picture.roomy && picture.reward.bigView || picture.reward.extension) : ""
    }
    Lettering {
        visible: text !== "" && !picture.saysAll
        anchors { right: parent.right; bottom: parent.bottom }
        text: picture.reward?.factor ?? ""
        size: parent.height * 0.4
    }
    Binding {
        target: picture.view
        property: "reward"
        value: picture.reward
    }
    Binding {
        target: picture.view
        property: "counted"
        value: picture.counted
    }
}
