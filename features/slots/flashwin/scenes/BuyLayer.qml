import QtQuick
import Casino.FlashWin
import Casino.GameList
import Casino.Ui

/// Unlocks one game for a day or a week, or all of the event at once.
StagePopup {
    id: scene

    readonly property string game: parameter.game ?? ""
    readonly property flashWinOptions options: FlashWin.state.optionsOf(game)
    readonly property int bundle: FlashWin.state.bundleCosts.joker
    readonly property bool several: FlashWin.games.length > 1
    readonly property bool all: several && tabs.current === 1
    readonly property bool sold: all ? bundle > 0 : options.day.joker > 0 || options.week.joker > 0
    readonly property int week: Math.min(7 * 86400, event.left)

    needs: ["game"]
    title: Tr.text("flashwin.title")
    stage: "stages/violet"
    actors: [
        SimpleGameIcon {
            id: icon
            visible: !scene.all
            x: 62
            y: 92
            width: 184
            height: 219
            game: scene.game
            showsJackpot: false
            interactable: false
        },
        GameBunch { visible: scene.all }
    ]
    front: "flashwin/lightning"
    ribbon: all ? Tr.text("flashwin.count", {amount: FlashWin.games.length}) : event.running ? event.text : ""
    Component.onCompleted: FlashWin.fetchPrices()

    Countdown { id: event; until: FlashWin.state.expired }
    Tabs {
        id: tabs
        visible: scene.several
        width: parent.width
        model: [Tr.text("flashwin.one"), Tr.text("flashwin.all")]
    }
    LoadingView {
        width: parent.width
        height: scene.room - (scene.several ? tabs.height + Theme.space.tile : 0)
        loading: FlashWin.prices
        rows: false

        Paragraph {
            visible: !scene.sold
            anchors.centerIn: parent
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            text: Tr.text("flashwin.not_sold")
            font.pixelSize: Theme.size.title
        }
        Item {
            visible: scene.sold && !scene.all
            anchors.fill: parent

            Paragraph {
                id: words
                width: parent.width
                text: Tr.text("flashwin.unlock_one", {slotName: icon.info.title})
                font.pixelSize: Theme.size.tile
            }
            Row {
                id: offers

                readonly property real each: (parent.width - spacing) / 2

                anchors.horizontalCenter: parent.horizontalCenter
                y: words.height + Theme.space.row
                height: parent.height - y
                spacing: Theme.space.tile

                PeriodButton {
                    visible: jokers > 0
                    width: offers.each
                    height: offers.height
                    picture: "flashwin/day"
                    seconds: Math.min(86400, event.left)
                    jokers: scene.options.day.joker
                    onClicked: FlashWin.unlock(scene.game, "day")
                }
                PeriodButton {
                    // Shortly before the event's end the same time is cheaper day by day.
                    visible: jokers > 0
                        && (scene.options.day.joker <= 0 || jokers < scene.options.day.joker * Math.ceil(event.left / 86400))
                    width: offers.each
                    height: offers.height
                    picture: "flashwin/week"
                    seconds: scene.week
                    jokers: scene.options.week.joker
                    onClicked: FlashWin.unlock(scene.game, "week")
                }
            }
        }
        Item {
            visible: scene.sold && scene.all
            anchors.fill: parent

            Card {
                width: parent.width
                height: price.y - Theme.space.card

                Glow { anchors.centerIn: key; width: 210; height: width; color: Theme.color.art; opacity: 0.5 }
                SkinableImage {
                    id: key
                    x: 22
                    width: 136
                    height: 136
                    anchors.verticalCenter: parent.verticalCenter
                    address: "flashwin/week"
                }
                Column {
                    x: 176
                    width: parent.width - x - Theme.space.inner
                    anchors.verticalCenter: parent.verticalCenter
                    spacing: Theme.space.line

                    Headline {
                        width: parent.width
                        text: Format.readable(scene.week, 2)
                        color: Ink.value
                        font.pixelSize: Theme.size.popup
                    }
                    Paragraph {
                        width: parent.width
                        text: Tr.text("flashwin.unlock_all", {amount: FlashWin.games.length})
                        font.pixelSize: Theme.size.tile
                    }
                }
            }
            DefaultButton {
                id: price
                y: parent.height - height
                width: parent.width
                height: Theme.measure.hero
                kind: DefaultButton.Price
                icon: "icons/joker"
                text: scene.bundle
                follows: FlashWin.unlocking
                onClicked: FlashWin.unlock(scene.game, "bundle")
            }
        }
    }
}
