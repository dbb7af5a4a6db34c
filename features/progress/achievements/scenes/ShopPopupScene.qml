pragma ComponentBehavior: Bound

import QtQuick
import Casino.Achievements
import Casino.TrophyShop
import Casino.Ui

FeatureScene {
    id: scene

    /// Only one card waits with its question.
    signal buySideWanted

    title: Tr.text("achievements.shop")
    backdrop: "achievements/counter"
    help: "achievements/scenes/achievementshophelppopupscene"
    header: Row {
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        spacing: Theme.space.tile

        SkinableImage { width: 50; height: 56; address: Achievements.rankPicture(Achievements.user.rank) }
        Headline {
            anchors.verticalCenter: parent.verticalCenter
            rightPadding: 20
            text: Tr.text(Achievements.rankKey(Achievements.user.rank), {number: Achievements.user.rank})
            color: Ink.main
        }
        Balance {
            anchors.verticalCenter: parent.verticalCenter
            width: 170
            icon: "icons/gem"
            name: Tr.text("rewards.gems")
            amount: TrophyShop.gemsWalletText
        }
    }
    Component.onCompleted: Achievements.shop.enter()
    onClosing: Achievements.shop.leave()

    LoadingView {
        anchors.fill: parent
        loading: Achievements.shop.stock
        rows: false
        overArt: true
        empty {
            icon: "icons/gem"
            title: Tr.text("achievements.shop_empty")
            text: Tr.text("achievements.shop_empty_text")
            action: Tr.text("div.close")
            onClicked: scene.finishVisit()
        }

        Flickable {
            x: -24
            width: parent.width + 48
            height: 520
            contentWidth: Math.max(width, cards.width + 64)
            flickableDirection: Flickable.HorizontalFlick
            boundsBehavior: Flickable.StopAtBounds
            interactive: contentWidth > width

            Row {
                id: cards
                x: (parent.width - width) / 2
                y: 46
                spacing: 20

                Repeater {
                    model: RecordModel { records: Achievements.shop.items; key: "id" }

                    GemShopCard {
                        id: card

                        onBuySideWanted: scene.buySideWanted()

                        Connections {
                            target: scene

                            function onBuySideWanted() {
                                card.leaveBuySide();
                            }
                        }
                    }
                }
            }
        }
        Plate {
            look: "pill plain"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 544
            width: time.width + 48
            height: 44

            Label {
                id: time
                anchors.centerIn: parent
                text: Tr.text("achievements.shop_refresh", {timeleft: countdown.running ? countdown.text : "00:00:00"})
            }
        }
    }
    Countdown { id: countdown; until: Achievements.shop.end; onEnded: Achievements.shop.renew() }
}
