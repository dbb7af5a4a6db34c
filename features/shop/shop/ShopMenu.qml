pragma ComponentBehavior: Bound

import QtQuick
import Casino.PriceDrop
import Casino.Shop
import Casino.Ui

/// A tab for each section with its sale and the price drop on its corners, and the way to the coupon.
Item {
    id: menu

    required property ShopVisit visit
    readonly property real cell: (tray.width - 8) / tabs.count
    readonly property color chosenInk: Theme.inkOn("chosen tab").main

    height: Theme.measure.close

    Plate {
        id: tray

        look: "tray"
        width: coupon.visible ? coupon.x - Theme.space.row : menu.width
        height: menu.height
        Accessible.role: Accessible.PageTabList

        Plate {
            look: "chosen tab"
            x: 4 + (menu.visit.section - ShopCategory.HotDeals) * menu.cell
            y: 4
            width: menu.cell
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

                x: 4 + index * menu.cell
                width: menu.cell
                height: tray.height
                holdThreshold: 0
                onTapped: if (!isCurrent) menu.visit.choose(record.section)
                Accessible.role: Accessible.PageTab
                Accessible.name: word.text
                Accessible.selected: isCurrent
                Accessible.onPressAction: tab.click()

                SkinableImage {
                    id: icon

                    visible: tab.width > 136
                    x: word.x - width - 4
                    anchors.verticalCenter: parent.verticalCenter
                    width: 28
                    height: 28
                    address: "shop/section " + tab.record.word
                }
                Caption {
                    id: word

                    x: (tab.width - width + (icon.visible ? 32 : 0)) / 2
                    anchors.verticalCenter: parent.verticalCenter
                    width: Math.min(implicitWidth, tab.width - (icon.visible ? 48 : 14))
                    text: Tr.text("shop.side_nav_button_title_" + tab.record.word)
                    color: tab.isCurrent ? menu.chosenInk : Ink.soft
                    family: Theme.font.text
                    size: Theme.size.text
                }
                Badge { x: tab.width - width - 2; y: -9; text: tab.record.sale.text; size: Theme.size.least }
                // A narrow tab has room for one: the sale of its own.
                Badge { x: 2; y: -9; text: tab.record.sale.text === "" || tab.width > 136 ? PriceDrop.text : ""; kind: Badge.New; size: Theme.size.least }
                TimeLeft {
                    visible: tab.record.sale.text !== ""
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: tab.height - 11
                    height: 22
                    size: Theme.size.badge
                    text: saleEnd.text
                    urgent: saleEnd.left < 60

                    Countdown { id: saleEnd; until: tab.record.sale.end }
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
