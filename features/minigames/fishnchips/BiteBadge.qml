import QtQuick
import Casino.Ui

/// Adds up quick bites in green, and what the shark takes in red.
Badge {
    id: badge

    property int number: 0

    /// A bite of the other colour begins anew.
    function add(value: int) {
        if (show.running && Math.sign(value) === Math.sign(number)) {
            number += value;
            return;
        }
        number = value;
        show.restart();
    }

    visible: show.running
    kind: number > 0 ? Badge.New : Badge.Count
    text: number > 0 ? "+" + number : number
    size: Theme.size.title
    rotation: 8

    SequentialAnimation {
        id: show
        ScaleAnimator { target: badge; from: 0; to: 1.2; duration: 500; easing.type: Easing.OutQuad }
        ScaleAnimator { target: badge; from: 1.2; to: 1; duration: 500 }
        PauseAnimation { duration: 2000 }
        ScaleAnimator { target: badge; from: 1; to: 0; duration: 500 }
    }
}
