import QtQuick
import Casino.Racing
import Casino.Ui

/// What a live game's panel shows until its server has told something: a ring, then the way to try again.
RacePage {
    id: page

    required property LiveLine line

    visible: !line.live
    title: line.failed ? "" : Tr.text("racing.joining")
    text: line.failed ? Tr.text("racing.no_game") : ""

    BusyRing { visible: !page.line.failed; anchors.horizontalCenter: parent.horizontalCenter; width: 64; height: 64 }
    DefaultButton {
        visible: page.line.failed
        width: parent.width
        kind: DefaultButton.Primary
        text: Tr.text("div.try_again")
        onClicked: page.line.open()
    }
}
