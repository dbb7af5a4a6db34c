import QtQuick
import Casino.CommunityEvent
import Casino.Ui

/// How much to pay into the running goal, and what the own share earns.
Panel {
    id: panel

    /// Text key of the reason why nobody can pay in any more.
    property string closed

    signal backTapped

    width: 356
    height: 604

    Headline {
        x: 20
        y: 18
        width: parent.width - 40
        text: Tr.text("communityevent.goal_number", {amount: CommunityEvent.goal})
        font.pixelSize: Theme.size.popup
        horizontalAlignment: Text.AlignHCenter
    }
    Well {
        x: 20
        y: 72
        width: parent.width - 40
        height: 64

        Label {
            x: 18
            width: parent.width - 150
            height: parent.height
            text: Tr.text("communityevent.your_share")
            verticalAlignment: Text.AlignVCenter
        }
        SkinableImage { x: parent.width - 126; y: 13; width: 38; height: 38; address: CommunityEvent.currencyPicture }
        Amount {
            x: parent.width - 80
            width: 66
            height: parent.height
            text: CommunityEvent.paidIn
            font.pixelSize: Theme.size.title
            verticalAlignment: Text.AlignVCenter
        }
    }
    Paragraph {
        x: 20
        y: 148
        width: parent.width - 40
        height: 66
        text: earned.text ? `${Tr.text("communityevent.expected_reward")} ${earned.text}` : Tr.text("communityevent.nothing_yet")
        color: Ink.main
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter

        RewardWords { id: earned; reward: RewardHelper.of(CommunityEvent.expected)[0] }
    }
    Item {
        x: 20
        y: 226
        width: parent.width - 40
        height: 110

        StepButton {
            y: 23
            width: 64
            height: 64
            glyph: "minus"
            name: Tr.text("communityevent.less")
            onStepped: CommunityEvent.lowerPayIn()
        }
        SkinableImage { x: 78; y: 28; width: 54; height: 54; address: CommunityEvent.currencyPicture }
        Amount {
            x: 138
            width: parent.width - x - 76
            height: parent.height
            text: CommunityEvent.payIn
            font.pixelSize: 50
            verticalAlignment: Text.AlignVCenter
        }
        StepButton {
            x: parent.width - width
            y: 23
            width: 64
            height: 64
            glyph: "plus"
            name: Tr.text("communityevent.more")
            onStepped: CommunityEvent.raisePayIn()
        }
    }
    Label {
        x: 20
        y: 346
        width: parent.width - 40
        text: Tr.text("communityevent.balance", {amount: CommunityEvent.balance})
        color: Ink.soft
        horizontalAlignment: Text.AlignHCenter
    }
    DefaultButton {
        x: 20
        y: 388
        width: parent.width - 40
        hero: true
        costs: true
        disabled: panel.closed !== ""
        text: Tr.text(panel.closed || "communityevent.contribute")
        follows: CommunityEvent.paying
        onClicked: CommunityEvent.participate()
    }
    DefaultButton {
        x: 20
        y: parent.height - height - 22
        width: parent.width - 40
        text: Tr.text("communityevent.back")
        onClicked: panel.backTapped()
    }
}
