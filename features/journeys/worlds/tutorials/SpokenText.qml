import QtQuick
import Casino.Ui

/// Words that appear letter by letter. What isn't spoken yet keeps its place, so that no word jumps.
Text {
    id: words

    property string spoken
    property int charactersPerSecond: 50
    property real minDuration: 1
    /// In seconds.
    readonly property real duration: Math.max(minDuration, spoken.length / charactersPerSecond)
    property int shown: 0
    property bool finished: false

    signal done

    function animate() {
        finished = false;
        letters.restart();
    }
    function finishAnimation() {
        letters.stop();
        end();
    }
    function end() {
        shown = spoken.length;
        if (finished)
            return;
        finished = true;
        done();
    }

    text: spoken.slice(0, shown) + "<font color=\"#00FFFFFF\">" + spoken.slice(shown) + "</font>"
    textFormat: Text.StyledText
    font.family: Theme.font.text
    font.pixelSize: Theme.size.title
    color: Ink.main
    wrapMode: Text.Wrap

    Accessible.role: Accessible.StaticText
    Accessible.name: spoken

    NumberAnimation {
        id: letters
        target: words
        property: "shown"
        from: 0
        to: words.spoken.length
        duration: words.duration * 1000
        onFinished: words.end()
    }
}
