pragma ComponentBehavior: Bound

import QtQuick
import Casino.PriceDrop
import Casino.Shop
import Casino.Ui

/// A tab for each section, with what its sale brings and how long, and the way to the coupon.
Item {
    id: menu

    required property ShopVisit visit
    readonly property real room: tray.width - 8
    readonly property bool pictured: room / tabs.count > 190
    readonly property var words: Array.from(
        visit.tabs, tab => metrics.advanceWidth(Tr.text("shop.side_nav_button_title_" + tab.word))
    )
    readonly property real allWords: words.reduce((sum, word) => sum + word, 1)
    /// All words have one size, in which they fit side by side.
    readonly property real wordSize: Math.floor(
        Theme.size.tile * Math.min(1, (room - (pictured ? 52 : 16) * tabs.count) / allWords)
    )
    /// From each tab's left edge to the last one's right: longer words have wider tabs.
    readonly property var edges: {
        const share = wordSize / Theme.size.tile;
        const air = (room - allWords * share) / Math.max(1, words.length);
        return words.reduce((edges, word) => [...edges, edges[edges.length - 1] + word * share + air], [4]);
    }

    height: Theme.measure.close

    FontMetrics { id: metrics; font.family: Theme.font.text; font.pixelSize: Theme.size.tile; font.bold: true }
    Plate {
        id: tray

        readonly property real room: coupon.visible ? coupon.x - Theme.space.row : menu.width

        look: "tray"
        width: menu.visit.tabs.length === 1 ? Math.min(room, 320) : room
        height: menu.height
        Accessible.role: Accessible.PageTabList

        Plate {
            readonly property int chosen: Math.max(0, Array.from(menu.visit.tabs).findIndex(tab => tab.section === menu.visit.section))

            look: "chosen tab"
            x: menu.edges[chosen]
            y: 4
            width: (menu.edges[chosen + 1] ?? x) - x
            height: tray.height - 8

            Behavior on x {
                NumberAnimation { duration: Theme.motion.tab; easing.type: Easing.OutCubic }
            }
        }
        Repeater {
            id: tabs

            model: RecordModel { records: menu.visit.tabs }

            TapPlate {
                id: tab

                required property shopTab record
                required property int index
                readonly property bool isCurrent: record.section === menu.visit.section
                readonly property themeInk ink: Theme.inkOn(isCurrent ? "chosen tab" : "tray")

                x: menu.edges[index] ?? 0
                width: (menu.edges[index + 1] ?? x) - x
                height: tray.height
                holdThreshold: 0
                onTapped: menu.visit.tap(record.section)
                Accessible.role: Accessible.PageTab
                Accessible.name: word.text
                Accessible.description: `${record.sale.text} ${PriceDrop.text} ${saleEnd.text}`.trim()
                Accessible.selected: isCurrent
                Accessible.onPressAction: tab.click()

                Countdown { id: saleEnd; until: tab.record.sale.end }
                SkinableImage {
                    visible: menu.pictured
                    x: word.x - width - 6
                    anchors.verticalCenter: word.verticalCenter
                    width: 28
                    height: 28
                    address: "shop/section " + tab.record.word
                }
                Caption {
                    id: word

                    x: (tab.width - width + (menu.pictured ? 34 : 0)) / 2
                    y: (tab.height - height) / 2 - (saleEnd.running ? 7 : 0)
                    height: 24
                    width: Math.min(implicitWidth, tab.width - (menu.pictured ? 46 : 8))
                    text: Tr.text("shop.side_nav_button_title_" + tab.record.word)
                    color: tab.isCurrent ? tab.ink.main : tab.ink.soft
                    family: Theme.font.text
                    size: menu.wordSize
                }
                Label {
                    visible: saleEnd.running
                    y: word.y + 22
                    width: tab.width
                    text: saleEnd.left < 86400 ? saleEnd.text : Format.readable(saleEnd.left, 1)
                    color: tab.ink.soft
                    font.pixelSize: Theme.size.least
                    horizontalAlignment: Text.AlignHCenter
                }
                Badge {
                    x: tab.width - width
                    y: -11
                    size: Theme.size.least
                    text: tab.record.sale.text || PriceDrop.text
                }
            }
        }
    }
    IconButton {
        id: coupon

        visible: Shop.canRedeemCoupon
        anchors.right: parent.right
        icon: "shop/coupon"
        name: Tr.text("coupon.title")
        onClicked: Shop.openCouponScene()
    }
}
