import QtQuick
import Casino.Loyalty
import Casino.Ui

/// The points of this month, and what they are for.
Panel {
    id: goal

    readonly property loyaltyStanding standing: Loyalty.standing
    readonly property bool reached: standing.goalProgress >= 1

    implicitWidth: 348
    implicitHeight: 134

    Headline {
        x: 22
        y: 16
        width: 240
        text: Tr.text("loyalty.goal")
        font.pixelSize: Theme.size.section
    }
    IconButton {
        x: parent.width - width - 16
        y: 10
        width: 36
        height: 36
        touch: Theme.measure.touch
        glyph: "info"
        name: Tr.text("loyalty.goal_name")
        onClicked: about.toggle()
    }
    ProgressBar {
        x: 22
        y: 58
        width: parent.width - 2 * x
        height: 20
        kind: ProgressBar.Done
        progress: goal.standing.goalProgress
    }
    Amount {
        id: way
        x: 22
        y: 92
        width: Math.min(implicitWidth, 150)
        text: goal.standing.goalWay
        font.pixelSize: Theme.size.tile
    }
    Label {
        x: way.x + way.width + 10
        y: 94
        width: parent.width - x - 22
        text: goal.reached ? Tr.text("loyalty.goal_reached")
            : Tr.text("loyalty.goal_left", {time: month.text})
        color: goal.reached ? Ink.done : Ink.soft
        font.pixelSize: Theme.size.small
        wrapMode: Text.NoWrap
        horizontalAlignment: Text.AlignRight
    }
    Countdown { id: month; until: Loyalty.monthEnd }
    Popup {
        id: about
        name: tip.text
        look: ""
        x: 10
        y: -height + 4
        z: 1
        width: tip.width
        height: tip.height

        Tip {
            id: tip
            width: 328
            below: false
            pointsAt: width - 30
            text: Tr.text(goal.reached ? "loyalty.goal_about_reached" : "loyalty.goal_about", {amount: goal.standing.goal})
        }
    }
}
