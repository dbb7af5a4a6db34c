import QtQuick
import Casino.Gallery
import Casino.Ui

/// What stands in for contents that aren't there yet, and small things that say where one is.
Item {
    SampleData { id: samples }
    LoadingView { x: 24; y: 92; width: 600; height: 360; loading: samples.waiting }
    BusyRing { x: 292; y: 14 }
    Row {
        x: 24
        y: 476
        spacing: Theme.space.tile

        SwapButton {
            id: today
            name: Words.say("Today")
            width: 192
            height: 56
            active: true

            Label { anchors.centerIn: parent; text: today.name }
        }
        SwapButton { id: week; name: Words.say("This week"); width: 192; height: 56; Label { anchors.centerIn: parent; text: week.name } }
        SwapButton { id: ever; name: Words.say("Ever"); width: 192; height: 56; Label { anchors.centerIn: parent; text: ever.name } }
    }
    SwapButtonGroup { buttons: [today, week, ever] }
    Row {
        x: 24
        y: 560
        spacing: Theme.space.group

        Tick { }
        CheckBox { id: agreement; width: 260; text: Words.say("Show me all of them"); checked: true }
        PageDots { id: dots; count: 5; current: 1; onChosen: page => current = page }
    }
    Popup {
        name: tip.text
        x: 24
        y: 620
        width: tip.width
        height: tip.height
        fadeTime: 0
        Component.onCompleted: popUp()

        Tip { id: tip; text: Words.say("A tap and I am gone."); below: false }
    }
    LoadingView {
        x: 656
        y: 14
        width: 600
        height: 340
        overArt: true
        loading: samples.empty
        empty {
            title: Words.say("No friends here yet")
            text: Words.say("Invite one and both of you get 100,000 chips.")
            action: Words.say("Invite")
        }
    }
    LoadingView { x: 656; y: 366; width: 600; height: 340; overArt: true; loading: samples.failed }
}
