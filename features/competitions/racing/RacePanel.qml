import QtQuick
import Casino.Racing
import Casino.Ui

/// A race beside the game. Its children stand in a world of 400 x 620, whose upper part belongs to the title. An heir
/// tells its feature when it has opened, and when it goes.
GameTeaserPanel {
    id: panel

    /// Which of its views the feature shows, 0 for none yet, and whether its line is up.
    required property int view
    required property bool online
    property string title
    property string letters: "gold"
    default property alias world: world.data

    width: 400

    Item {
        id: world
        x: -Theme.space.inner
        y: (panel.height - height) / 2 - Theme.space.inner
        width: 400
        height: 620
    }
    Lettering {
        x: 16 - Theme.space.inner
        y: 14 - Theme.space.inner
        width: Math.min(implicitWidth, 250)
        look: panel.letters
        size: 36
        text: Theme.buttonText(panel.title)
    }
    Plate {
        visible: !panel.online && panel.view > 0
        look: "toast"
        x: 10
        y: parent.height - height
        width: parent.width - 20
        height: line.height + 20

        Label { id: line; x: 14; y: 10; width: parent.width - 28; text: Tr.text("racing.offline"); horizontalAlignment: Text.AlignHCenter }
    }
}
