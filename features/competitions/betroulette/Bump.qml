import QtQuick

/// Something grows a little and shrinks back.
SequentialAnimation {
    id: bump

    property Item target
    property int times: 1

    loops: times
    ScaleAnimator { target: bump.target; to: 1.2; duration: 200; easing.type: Easing.OutQuad }
    ScaleAnimator { target: bump.target; to: 1; duration: 200; easing.type: Easing.InQuad }
}
