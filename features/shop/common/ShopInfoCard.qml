import QtQuick
import Casino.Ui

/// The face of a feature's card in the shop, which gives it its size and its ground. A feature places it with
/// `{.place = u"shop cards"_s, .view = …, .id = <the id of the pack>}`.
Item {
    id: card

    /// Address of a picture.
    property string picture
    property string title
    property string text
    /// The word on its button.
    property string action
    /// Told by the shop: the backend has painted the card, so only the button is wanted.
    property bool painted: false

    signal clicked

    readonly property bool small: height < 400

    implicitWidth: 280
    implicitHeight: 540

    Item {
        visible: !card.painted
        anchors { fill: parent; bottomMargin: card.height - words.y }

        Glow { anchors.centerIn: parent; width: art.width * 1.3; height: width; color: Theme.color.art; opacity: 0.6 }
        SkinableImage {
            id: art

            anchors.centerIn: parent
            width: Math.min(parent.width - 56, parent.height - 16)
            height: width
            address: card.picture
        }
    }
    Column {
        id: words

        visible: !card.painted
        x: Theme.space.inner
        y: button.y - height - (card.small ? Theme.space.row : Theme.space.edge)
        width: card.width - 2 * x
        spacing: Theme.space.row

        Headline {
            width: parent.width
            text: card.title
            font.pixelSize: card.small ? Theme.size.title : Theme.size.amount
            horizontalAlignment: Text.AlignHCenter
        }
        Paragraph {
            visible: !card.small && text !== ""
            width: parent.width
            text: card.text
            horizontalAlignment: Text.AlignHCenter
        }
    }
    DefaultButton {
        id: button

        x: 28
        y: card.height - height - (card.small ? 14 : Theme.space.edge)
        width: card.width - 2 * x
        height: card.small ? Theme.measure.button : Theme.measure.touchAlone
        text: card.action
        name: card.title + ", " + text
        onClicked: card.clicked()
    }
}
