pragma ComponentBehavior: Bound

import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// An upgrade with its price, or with what keeps it locked. It unfolds to the levels that are still to come.
Card {
    id: slot

    property bonusUpgrade upgrade
    property bool unfolded: false
    readonly property bool locked: upgrade.needsPlus || upgrade.neededDays > 0 || !upgrade.forSale
    readonly property string status: upgrade.type === BonusCalendar.Production
        ? `${upgrade.speedUp || BonusFactory.perHour} ${Markup.icon("trophy")} / ${Tr.text("div.hour")}`
        : upgrade.type === BonusCalendar.Storage ? BonusFactory.storedText + "\u00A0" + Markup.icon("trophy") : ""
    readonly property string needs: [
        upgrade.needsPlus ? Tr.text("dbc_default.requirement_plus") : "",
        upgrade.neededDays > 0 ? Tr.text("dbc_default.requirement_day", {dayNumber: upgrade.neededDays}) : ""
    ].filter(need => need).join(", ")

    height: words.height + 28 + (unfolded ? future.height + 12 : 0)
    clip: unfolding.running // else its shadow would be cut

    Behavior on height { NumberAnimation { id: unfolding; duration: Theme.motion.tab; easing.type: Easing.OutCubic } }

    TalentIcon { x: 14; y: 14; address: slot.upgrade.icon; text: slot.upgrade.iconText }
    Column {
        id: words
        x: 112
        y: 14
        width: action.x - x - 60
        spacing: 3

        Headline { width: parent.width; text: Tr.text(slot.upgrade.title, slot.upgrade.values); font.pixelSize: Theme.size.section }
        Paragraph { width: parent.width; text: Tr.text(slot.upgrade.desc, slot.upgrade.values) }
        Paragraph {
            visible: slot.unfolded && slot.upgrade.extraDesc !== ""
            width: parent.width
            text: visible ? Tr.text(slot.upgrade.extraDesc, slot.upgrade.values) : ""
        }
        Paragraph {
            visible: !slot.locked && slot.upgrade.bottomDesc !== ""
            width: parent.width
            text: visible ? Tr.text(slot.upgrade.bottomDesc, slot.upgrade.values) : ""
        }
        Label {
            width: parent.width
            visible: text !== ""
            color: slot.locked ? Ink.danger : Ink.done
            text: slot.locked ? slot.needs ? Tr.text("dbc_default.needs", {what: slot.needs}) : Tr.text("dbc_default.not_for_sale")
                : [Tr.text("dbc_default.level", {level: slot.upgrade.levelText}), slot.status].filter(part => part).join(" · ")
        }
    }
    IconButton {
        visible: slot.upgrade.coming.length > 0
        x: action.x - width - 10
        y: 22
        glyph: slot.unfolded ? "close" : "help"
        name: Tr.text(slot.unfolded ? "div.button_showless" : "div.button_showmore")
            + ": "
            + Tr.text(slot.upgrade.title, slot.upgrade.values)
        onClicked: slot.unfolded = !slot.unfolded
    }
    Item {
        id: action
        x: slot.width - width - 16
        y: 18
        width: 170
        height: 60

        Tick {
            id: done
            visible: slot.upgrade.atTop
            anchors.centerIn: parent
            width: 54
            height: 54
            Accessible.role: Accessible.StaticText
            Accessible.name: Tr.text("dbc_default.at_top")

            SequentialAnimation {
                running: done.visible
                ScaleAnimator { target: done; to: 1.35; duration: 120 }
                ScaleAnimator { target: done; to: 1; duration: 180 }
            }
        }
        DefaultButton {
            visible: !slot.upgrade.atTop
            anchors.fill: parent
            kind: slot.locked ? DefaultButton.Secondary : DefaultButton.Price
            costs: false
            disabled: !slot.upgrade.forSale || (slot.upgrade.neededDays > 0 && !slot.upgrade.needsPlus)
            icon: slot.upgrade.priceIcon
            text: slot.upgrade.price
            name: Tr.text(slot.upgrade.title, slot.upgrade.values) + ", " + slot.upgrade.price
            onClicked: BonusFactory.wantTalent(slot.upgrade.name)

            SkinableImage { visible: slot.locked; x: parent.width - 26; y: -10; width: 36; height: 36; address: "icons/lock" }
        }
    }
    Column {
        id: future
        x: 112
        y: words.y + words.height + 12
        width: slot.width - x - 16
        visible: slot.unfolded
        spacing: 6

        Repeater {
            model: slot.unfolded ? slot.upgrade.coming : []

            Well {
                id: row
                required property bonusUpgradeLevel modelData
                width: future.width
                height: 54

                TalentIcon { x: 10; y: 5; width: 44; height: 44; address: slot.upgrade.icon; text: row.modelData.iconText }
                Label {
                    x: 66
                    width: parent.width * 0.3
                    height: parent.height
                    verticalAlignment: Text.AlignVCenter
                    text: Tr.text("dbc_default.level", row.modelData.values)
                }
                Label {
                    x: 80 + parent.width * 0.3
                    width: parent.width - x - 50
                    height: parent.height
                    verticalAlignment: Text.AlignVCenter
                    color: Ink.soft
                    font.pixelSize: Theme.size.small
                    text: Tr.text(slot.upgrade.desc, row.modelData.values)
                }
                Glyph { name: row.modelData.last ? "" : "down"; x: parent.width - 38; y: 17; width: 20; height: 20; color: Ink.soft }
            }
        }
    }
}
