import QtQuick

/// Calls a number of times at the pace of an ease, such as slowly at first and then faster and faster.
///
///     WeightedCallbackSequence { id: stars; onCalled: fly.play() }
///     ...
///     stars.run(12, 2)
QtObject {
    id: sequence

    property int easing: Easing.InQuad
    property int calls: 0

    /// At most once a frame; what is still owed at the end follows at once.
    signal called
    signal finished

    function run(amount: int, seconds: real) {
        way.stop();
        calls = 0;
        reached = 0;
        way.to = amount;
        way.duration = seconds * 1000;
        way.start();
    }
    function call() {
        ++calls;
        called();
    }

    property real reached: 0
    onReachedChanged: if (reached >= calls + 1) call()

    readonly property NumberAnimation way: NumberAnimation {
        target: sequence
        property: "reached"
        easing.type: sequence.easing
        onFinished: {
            while (sequence.calls < to)
                sequence.call();
            sequence.finished();
        }
    }
}
