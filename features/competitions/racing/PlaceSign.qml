import QtQuick
import Casino.Ui

/// The player's place in large letters, which jump when it changes.
Lettering {
    id: sign

    onTextChanged: if (text) jump.restart()

    SequentialAnimation {
        id: jump
        ScaleAnimator { target: sign; from: 0.6; to: 1.15; duration: 160; easing.type: Easing.OutQuad }
        ScaleAnimator { target: sign; from: 1.15; to: 1; duration: 160; easing.type: Easing.OutQuad }
    }
}
