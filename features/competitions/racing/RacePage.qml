import QtQuick
import Casino.Ui

/// A page of a race's panel: a plate over the track, as high as what stands on it.
Plate {
    id: page

    property string picture
    property real pictureSize: 104
    /// On a tablet the panel is small, and its pages fill it.
    readonly property real largeness: Stage.width < 1200 ? 1.3 : 1
    property string title
    property string text
    default property alias contents: more.data

    look: "panel"
    x: (parent.width - width) / 2
    y: (parent.height + 40 - height * largeness) / 2
    width: largeness > 1 ? (parent.width - 12) / largeness : parent.width - 60
    scale: largeness
    transformOrigin: Item.Top
    height: column.height + 2 * Theme.space.inner
    onVisibleChanged: if (visible) entry.restart()

    ParallelAnimation {
        id: entry
        // An animator would show a page's texts for good that is hidden before it ends.
        NumberAnimation { target: page; property: "opacity"; from: 0; to: 1; duration: Theme.motion.tab }
        ScaleAnimator {
            target: page
            from: 0.9 * page.largeness
            to: page.largeness
            duration: Theme.motion.tab
            easing.type: Easing.OutBack
        }
    }
    Column {
        id: column
        x: Theme.space.inner
        y: Theme.space.inner
        width: parent.width - 2 * x
        spacing: Theme.space.tile

        SkinableImage {
            visible: page.picture !== ""
            anchors.horizontalCenter: parent.horizontalCenter
            width: page.pictureSize
            height: width
            address: page.picture
        }
        Headline { visible: text !== ""; width: parent.width; text: page.title; horizontalAlignment: Text.AlignHCenter }
        Paragraph { visible: text !== ""; width: parent.width; text: page.text; horizontalAlignment: Text.AlignHCenter }
        Column { id: more; width: parent.width; spacing: Theme.space.tile }
    }
}
